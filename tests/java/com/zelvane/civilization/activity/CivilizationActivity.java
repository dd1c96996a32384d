package com.zelvane.civilization.activity;

import java.nio.charset.StandardCharsets;
import java.util.ArrayList;
import java.util.Arrays;
import java.util.List;

/** The activity as the game knows it: 40 methods that it calls, 21 that it offers. Remembers every call. */
public class CivilizationActivity {
    private static final List<String> calls = new ArrayList<>();

    private static void record(String method, Object... arguments) {
        calls.add(method + Arrays.toString(arguments));
    }

    /** The calls since the last time, for the test. */
    public static String[] takeCalls() {
        String[] taken = calls.toArray(new String[0]);
        calls.clear();
        return taken;
    }

    public static void loadLibrary(String path) {
        System.load(path);
    }

    // What the game asks.
    public static int getMatchStatus() { return 2; }
    public static int getTurnStatus() { return 3; }
    public static int getAvailableAutoMatchSlots() { return 4; }
    public static int[] getPlayerStatuses() { return new int[] {1, 4}; }
    public static String[] getPlayerNames() { return new String[] {"Żaba 😀", null, "Ola"}; }
    public static String[] getPlayersIds() { return new String[] {"p_1", "p_2"}; }
    public static String getMyParticipantId() { return "p_1"; }
    public static String getMatchId() { return null; }
    public static boolean isAuthorized() { return true; }
    public static boolean isMyTurn() { return true; }
    public static boolean canRematch() { return true; }
    public static boolean checkIfMatchIsEnded() { throw new IllegalStateException("a fault of the activity"); }
    public static byte[] getInviterAvatar() { record("getInviterAvatar"); return null; }
    public static byte[] getPlayerAvatar(String id) { record("getPlayerAvatar", id); return new byte[] {1, 0, 2}; }

    // What the game tells. A turn goes straight back, as if another device had sent it.
    public static void takeTurn(byte[] match, String next) {
        record("takeTurn", match.length, next);
        new CivilizationActivity().nativeUpdateOnlineGame(match, true);
    }
    public static void finishMatch() { record("finishMatch"); }
    public static void rematch() { record("rematch"); }
    public static void vibrate() { record("vibrate"); }
    public static void leaveMatch(String id) { record("leaveMatch", id); }
    public static void loadGame(String id) { record("loadGame", id); }
    public static void acceptInvitation(String id) { record("acceptInvitation", id); }
    public static void declineInvitation(String id) { record("declineInvitation", id); }
    public static void unlock(String achievement) { record("unlock", achievement); }
    public static void increment(String achievement, int steps) { record("increment", achievement, steps); }
    public static void submitScore(int score) { record("submitScore", score); }
    public static void startQuickGame(int players) { record("startQuickGame", players); }
    public static void connect() { record("connect"); }
    public static void signInWrapper() { record("signInWrapper"); }
    public static void signOutWrapper() { record("signOutWrapper"); }
    public static void rateApp() { record("rateApp"); }
    public static void openFacebook() { record("openFacebook"); }
    public static void showLeaderboards() { record("showLeaderboards"); }
    public static void showAchievements() { record("showAchievements"); }
    public static void selectPlayers() { record("selectPlayers"); }
    public static void showMyGames() { record("showMyGames"); }
    public static void showAndroidError(String title, String message) { record("showAndroidError", title, message); }
    public static void clearMatch() { record("clearMatch"); }
    public static void cancelMatch() { record("cancelMatch"); }
    public static void hideLoadingScreen() { record("hideLoadingScreen"); }
    public static void sendReport(String text) { record("sendReport", text); }

    // What the game offers.
    private native void nativeSignInFailed();
    private native void nativeSignInSuccess();
    private native void nativeExitApplication();
    private native void nativeEndGame();
    private native void nativeShowRematchPendingToast();
    private native void nativeCreateOnlineGame(String[] participantIds);
    private native void nativeRefreshStatuses(int[] statuses);
    private native void nativeLoadOnlineGameWithArrayOfParticipantIds(byte[] match, String[] participantIds);
    private native void nativeLoadOnlineGameWithParticipantId(byte[] match, String participantId);
    private native void nativeLoadOnlineGame(byte[] match);
    private native void nativeUpdateOnlineGame(byte[] match, boolean flag);
    private native void nativeForceGameEnd(String text, boolean flag);
    private native void nativeOnResume(byte[] match);
    private native void nativeNotifChangeInMyGame(String matchId);
    private native void nativeInvitationReceived(String inviter, int players, String invitationId);
    private native void nativeInviterAvatarLoaded();
    private native void nativeAvatarsLoaded();
    private native void nativeErrorMessage(String title, String message);
    private native void nativeShowLoading();
    private native void nativeHideLoading();
    private native void nativeSetApkExpansionFilesNames(String mainFile, String patchFile);

    /** Calls each of them once; one that isn't connected throws. */
    public static void callNatives() {
        CivilizationActivity activity = new CivilizationActivity();
        byte[] match = "{\"name\":\"😀\"}".getBytes(StandardCharsets.UTF_8);
        activity.nativeSignInFailed();
        activity.nativeSignInSuccess();
        activity.nativeExitApplication();
        activity.nativeEndGame();
        activity.nativeShowRematchPendingToast();
        activity.nativeCreateOnlineGame(new String[] {"p_1", "p_2"});
        activity.nativeRefreshStatuses(new int[] {1, 2, 3});
        activity.nativeLoadOnlineGameWithArrayOfParticipantIds(match, new String[] {"p_1", "p_2"});
        activity.nativeLoadOnlineGameWithParticipantId(match, "p_1");
        activity.nativeLoadOnlineGame(null);
        activity.nativeUpdateOnlineGame(match, false);
        activity.nativeUpdateOnlineGame(null, false);
        activity.nativeForceGameEnd("left", true);
        activity.nativeOnResume(match);
        activity.nativeNotifChangeInMyGame("m_1");
        activity.nativeInvitationReceived("Żaba 😀", 3, "i_1");
        activity.nativeInviterAvatarLoaded();
        activity.nativeAvatarsLoaded();
        activity.nativeErrorMessage("Title", "Żaba 😀");
        activity.nativeShowLoading();
        activity.nativeHideLoading();
        activity.nativeSetApkExpansionFilesNames("main.obb", null);
    }
}
