/** A line for whoever develops the app. Silent in release builds; secrets have no place here. */
export function log(tag: string, text: string) {
  if (__DEV__) console.info(`[${tag}] ${text}`);
}
