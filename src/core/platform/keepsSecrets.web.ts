/** In the browser preview, secrets are deleted with the tab: see `secureStore.web.ts`. */
export const keepsSecrets = false;
