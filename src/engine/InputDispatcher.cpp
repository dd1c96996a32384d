/*
 * Routes one finger, the keys and typed text to their receivers. A new touch walks the running
 * scene for listeners, sorts them and offers itself from the topmost down; those that claim it are
 * kept as weak owners and told of its moves and its end. An ancestor may take the touch over on a
 * move. Handlers can change the scene or end the touch at any point, so the code works on copies,
 * locks each listener anew and checks that its node still runs.
 */
#include "engine/InputDispatcher.h"

#include "engine/Director.h"
#include "engine/Layer.h"

#include <algorithm>
#include <utility>

namespace engine {

namespace {

void collectKeyLayers(Node& node, std::vector<RefPtr<Layer>>& layers) {
    if (auto* layer = dynamic_cast<Layer*>(&node); layer && layer->areKeysEnabled())
        layers.emplace_back(layer);
    for (const RefPtr<Node>& child : node.getChildren())
        collectKeyLayers(*child, layers);
}

} // namespace

/// Lists the listeners in the order in which their nodes are drawn.
void InputDispatcher::collect(Node& node, Point location, float globalOrder,
                              std::vector<Candidate>& candidates) {
    // This leaves out the whole branch, so children of a hidden or clipping node get no touch
    // either.
    if (!node.visible || node.clipsAway(location))
        return;
    // An order of its own replaces the inherited one for this node and all below it; 0 means that
    // it inherits.
    if (node.globalOrder != 0)
        globalOrder = node.globalOrder;
    // The loops rely on the order: children with a negative localZ come first, then the node
    // itself, then the others.
    node.sortChildren();
    auto child = node.children.begin();
    for (; child != node.children.end() && (*child)->localZ < 0; ++child)
        collect(**child, location, globalOrder, candidates);
    // The last candidate is asked first, but the listeners of one node are asked as they were added.
    for (auto listener = node.listeners.rbegin(); listener != node.listeners.rend(); ++listener)
        candidates.push_back({globalOrder, *listener});
    for (const RefPtr<Node>& part : node.parts)
        collect(*part, location, globalOrder, candidates);
    for (; child != node.children.end(); ++child)
        collect(**child, location, globalOrder, candidates);
}

void InputDispatcher::touchBegan(int id, Point location) {
    // A second finger is ignored, but the same id coming down again cancels its old touch and
    // starts afresh.
    if (finger && !isDown(id))
        return;
    // Both come before the checks below, so a touch beside the picture still ends the typing.
    cancelTouch();
    cancelTyping();
    Scene* scene = Director::get().getRunningScene();
    if (!scene || Director::get().isInTransition())
        return;

    // What waits outside the picture can't be reached through the bars beside it.
    if (!Rect(Director::get().getVisibleOrigin(), Director::get().getVisibleSize()).contains(location))
        return;

    std::vector<Candidate> candidates;
    collect(*scene, location, 0, candidates);
    // Stable, so that equal orders keep the drawing order. Drawn as A 0, B 1, C 0, the listeners
    // become A, C, B and are asked B, C, A.
    std::stable_sort(candidates.begin(), candidates.end(), [](const Candidate& left, const Candidate& right) {
        return left.globalOrder < right.globalOrder;
    });
    Finger arriving{{id, location, location, location}, {}};
    for (auto candidate = candidates.rbegin(); candidate != candidates.rend(); ++candidate) {
        const auto listener = candidate->listener.lock();
        if (!listener || !listener->handlers.began || !listener->node->isRunning())
            continue;
        // Holds the node while its handler runs, which may remove it from the scene.
        const RefPtr<Node> node = listener->node;
        if (!listener->handlers.began(arriving.touch))
            continue;
        arriving.owners.push_back(listener);
        // A listener that claims without swallowing lets those beneath claim too, so a touch can
        // have several owners.
        if (listener->handlers.swallow)
            break;
    }
    // A handler may have changed the scene, whose touch is forgotten with it.
    if (scene == Director::get().getRunningScene())
        finger = std::move(arriving);
}

void InputDispatcher::tell(const Finger& finger, Handler handler) {
    for (const auto& owner : finger.owners) {
        const auto listener = owner.lock();
        if (!listener || !(listener->handlers.*handler) || !listener->node->isRunning())
            continue;
        const RefPtr<Node> node = listener->node;
        (listener->handlers.*handler)(finger.touch);
    }
}

void InputDispatcher::letAncestorsIntercept(Finger& finger) {
    for (auto& owner : finger.owners) {
        const auto listener = owner.lock();
        if (!listener)
            continue;
        // The nearest ancestor that has a listener and wants the touch wins. The former owner is
        // told "cancelled", and the successor gets the moves from here on without a "began".
        for (Node* ancestor = listener->node->getParent(); ancestor; ancestor = ancestor->getParent()) {
            if (ancestor->listeners.empty() || !ancestor->interceptsTouch(finger.touch))
                continue;
            const std::shared_ptr<Node::Listener> successor = ancestor->listeners.front();
            tell({finger.touch, {owner}}, &TouchListener::cancelled);
            owner = successor;
            break;
        }
    }
}

void InputDispatcher::touchMoved(int id, Point location) {
    if (!isDown(id))
        return;
    finger->touch.previousLocation = finger->touch.location;
    finger->touch.location = location;
    // Handlers may end the touch, so they are told from a copy.
    Finger moving = *finger;
    letAncestorsIntercept(moving);
    // A "cancelled" handler may have ended the touch meanwhile; then there is no finger left to
    // give the new owners to.
    if (finger)
        finger->owners = moving.owners;
    tell(moving, &TouchListener::moved);
}

void InputDispatcher::touchEnded(int id, Point location) {
    if (!isDown(id))
        return;
    // The finger is emptied before anyone is told, so a handler that calls cancelTouch() finds
    // nothing and can't end the touch twice.
    Finger lifted = *std::exchange(finger, std::nullopt);
    lifted.touch.previousLocation = lifted.touch.location;
    lifted.touch.location = location;
    tell(lifted, &TouchListener::ended);
}

void InputDispatcher::cancelTouch() {
    if (finger)
        tell(*std::exchange(finger, std::nullopt), &TouchListener::cancelled);
}

void InputDispatcher::cancelTouchWithin(const Node& node) {
    const auto isWithin = [&node](const std::weak_ptr<Node::Listener>& owner) {
        const auto listener = owner.lock();
        return listener && listener->node->isWithin(node);
    };
    if (finger && std::ranges::any_of(finger->owners, isWithin))
        cancelTouch();
}

void InputDispatcher::keyReleased(Key key) {
    Scene* scene = Director::get().getRunningScene();
    if (!scene || textReceiver)
        return;
    cancelTouch();
    // The layers are gathered and held before the first is told, because a handler may change the
    // tree; one that has stopped running by its turn is left out.
    std::vector<RefPtr<Layer>> layers;
    collectKeyLayers(*scene, layers);
    for (const RefPtr<Layer>& layer : layers) {
        if (layer->isRunning())
            layer->onKeyReleased(key);
    }
}

void InputDispatcher::startTyping(TextReceiver* receiver) {
    // The former receiver is told while it is still the current one, so a stopTyping() from its
    // handler works and comes before the new start.
    if (textReceiver && textReceiver != receiver)
        textReceiver->onTypingCancelled();
    textReceiver = receiver;
    SDL_StartTextInput();
}

void InputDispatcher::stopTyping(TextReceiver* receiver) {
    if (textReceiver != receiver)
        return;
    textReceiver = nullptr;
    SDL_StopTextInput();
}

void InputDispatcher::textTyped(const std::string& text) {
    if (textReceiver)
        textReceiver->onTextTyped(text);
}

void InputDispatcher::backspacePressed() {
    if (textReceiver)
        textReceiver->onBackspace();
}

void InputDispatcher::returnPressed() {
    if (textReceiver)
        textReceiver->onReturn();
}

void InputDispatcher::cancelTyping() {
    // The receiver isn't cleared here; that happens in stopTyping().
    if (textReceiver)
        textReceiver->onTypingCancelled();
}

} // namespace engine
