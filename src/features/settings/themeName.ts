import { translate } from "@/core/localization/translate";

/** The brand's name for a theme, or else a description of its look. */
export function themeName(code: string): string {
  const key = `SETTINGS.THEME.${code.toUpperCase()}`;
  const name = translate(key);
  return name === key ? translate(`SETTINGS.THEME.${key.split("_").at(-1)}`) : name;
}
