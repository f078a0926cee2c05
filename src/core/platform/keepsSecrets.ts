/** Whether secrets outlive the app. Without that, it can't remember a player. */
export const keepsSecrets = true;
