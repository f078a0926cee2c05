import { siteConfig } from "@/core/config/siteConfig";
import type { LanguageKey } from "./currentLanguageKey";

/** The language of the first start: the phone's if the site offers it, else the site's default. */
export function startLanguage(phoneLanguage = readPhoneLanguage()): LanguageKey {
  const { languages, defaultLanguage } = siteConfig().options;
  const offered: readonly LanguageKey[] = languages;
  const choice = [phoneLanguage, defaultLanguage].find((key) => offered.includes(key));
  return choice ?? offered[0] ?? "en_US";
}

/** "zh-Hans-CN" as "zh_CN". */
function readPhoneLanguage(): LanguageKey {
  const { locale } = new Intl.DateTimeFormat().resolvedOptions();
  const [language, ...parts] = locale.split("-");
  return [language, parts.find((part) => /^[A-Z]{2}$/.test(part))].join("_");
}
