/** In a browser, nobody but the app shows anything over it. */
export const thirdPartyScreens = null;
