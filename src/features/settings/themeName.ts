import { translate } from "@/core/localization/translate";

/** What the brand calls a theme; one without a name of its own is called by how it looks. */
export function themeName(code: string): string {
  const key = `SETTINGS.THEME.${code.toUpperCase()}`;
  const name = translate(key);
  return name === key ? translate(`SETTINGS.THEME.${key.split("_").at(-1)}`) : name;
}
