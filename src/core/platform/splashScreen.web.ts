// The browser preview has no splash screen.

export const keepSplashScreen = () => {};

export const hideSplashScreen = () => {};
