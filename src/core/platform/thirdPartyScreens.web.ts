/** In browsers, libraries bring no native screens. */
export const thirdPartyScreens = null;
