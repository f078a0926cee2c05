/** Whether secrets survive a restart. If not, the app can't keep a player logged in. */
export const keepsSecrets = true;
