/** Browsers have no such screens. */
export const thirdPartyScreens = null;
