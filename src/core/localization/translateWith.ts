import { translate } from "./translate";

/**
 * Like `translate`, for texts that have no placeholder on some sites: `join` then adds the value, by
 * default the last argument after the text.
 */
export function translateWith(
  key: string,
  args: Readonly<Record<string, string>>,
  join = (text: string) => `${text} ${Object.values(args).at(-1)}`,
): string {
  const text = translate(key, args);
  // Testers can see keys in place of texts.
  return text === key || text !== translate(key) ? text : join(text);
}
