/** The preview's end with its tab: see `secureStore.web.ts`. */
export const keepsSecrets = false;
