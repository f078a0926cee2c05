import { jsonObject, type Schema } from "../parsing/schemas";
import { text } from "./settingSchemas";
import { warnOfUnknownName } from "./warnOfUnknownName";

const appLanguages = [
  "en_US",
  "en_CA",
  "uk_UA",
  "hy_AM",
  "ka_GE",
  "fr_FR",
  "es_ES",
  "pt_PT",
  "pt_BR",
  "ro_RO",
  "tr_TR",
  "ar_AE",
  "fa_IR",
  "bg_BG",
  "ru_RU",
  "ku_TR",
  "az_AZ",
  "pl_PL",
  "de_DE",
  "zh_CN",
  "nl_NL",
  "sv_SE",
  "hi_IN",
  "it_IT",
  "el_GR",
  "vi_VN",
  "ko_KR",
  "ja_JP",
  "th_TH",
  "ms_MY",
  "sw_KE",
  "da_DK",
  "he_IL",
  "am_ET",
] as const;

/** A language that the app can speak, by its locale name. */
export type AppLanguage = (typeof appLanguages)[number];

export function findAppLanguage(localeName: string): AppLanguage | undefined {
  return appLanguages.find((language) => language === localeName);
}

/** The language as platforms and web pages write it: "en-US". */
export function languageTag(language: string): string {
  return language.replace("_", "-");
}

/** The enabled languages in the order of the site configuration; English when there is none. */
export const languageList: Schema<readonly AppLanguage[]> = (raw, path) => {
  const offered = Object.entries(jsonObject()(raw, path)).flatMap(([name, settings]) => {
    const isEnabled = jsonObject()(settings, `${path}.${name}`).enabled === true;
    return isEnabled ? (findAppLanguage(name) ?? warnOfUnknownName(path, name, appLanguages)) : [];
  });
  return offered.length > 0 ? offered : ["en_US"];
};

export const defaultLanguage: Schema<AppLanguage> = (raw, path) => {
  const name = text("en_US")(raw, path);
  const language = findAppLanguage(name);
  if (!language) warnOfUnknownName(path, name, appLanguages);
  return language ?? "en_US";
};
