/** For developers: silent in release builds. Never pass secrets. */
export function log(tag: string, text: string) {
  if (__DEV__) console.info(`[${tag}] ${text}`);
}
