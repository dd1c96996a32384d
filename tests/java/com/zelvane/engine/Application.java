package com.zelvane.engine;

/** Tells the library which application it runs in. */
public class Application {
    public static String getPackageName() {
        return "com.zelvane.civilization";
    }
}
