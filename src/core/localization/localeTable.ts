/*
 * Maps each language key to the codes that languageCodeFor picks from, one field for each
 * spelling. The "full" spelling is the key itself and never gets here. A key without an entry
 * falls back to en_US, so that entry must stay. Romanian is the one language whose codes depend on
 * the brand.
 */
import { brandValues } from "@/core/brand/brandValues";
import type { LanguageKey } from "./currentLanguageKey";

/** The spellings of one language that the backend and other services expect. */
export interface LocaleCodes {
  /**
   * Not always two letters: pt_BR has "pt-br" and ms_MY has "msa". It also serves match animations
   * when there is no `extra`.
   */
  readonly short: string;
  /**
   * Mostly three letters, but "pt-br" for Brazilian Portuguese.
   */
  readonly long: string;
  /**
   * Often equal to `long`, but not interchangeable with it: French is "fra" there and "fre" here,
   * Dutch "nld" and "dut".
   */
  readonly special: string;
  /**
   * Returned for "dudBuilder". It can't be derived from the key by replacing the underscore, since
   * az_AZ has "Cy-az-AZ".
   */
  readonly hyphen: string;
  /** The code for match animations, if it differs from `short`. */
  readonly extra?: string;
}

// Odd spellings are what the services expect.
export const localeTable: Readonly<Record<LanguageKey, LocaleCodes>> = {
  en_US: { short: "en", long: "eng", special: "eng", hyphen: "en-US" },
  en_CA: { short: "en", long: "eng", special: "eng", hyphen: "en-CA" },
  uk_UA: { short: "uk", long: "ukr", special: "ukr", hyphen: "uk-UA" },
  ru_RU: { short: "ru", long: "rus", special: "rus", hyphen: "ru-RU" },
  hy_AM: { short: "hy", long: "arm", special: "arm", hyphen: "hy-AM" },
  ka_GE: { short: "ka", long: "geo", special: "geo", hyphen: "ka-GE" },
  fr_FR: { short: "fr", long: "fra", special: "fre", hyphen: "fr-FR" },
  es_ES: { short: "es", long: "spa", special: "spa", hyphen: "es-ES" },
  pt_PT: { short: "pt", long: "por", special: "por", hyphen: "pt-PT" },
  pt_BR: { short: "pt-br", long: "pt-br", special: "pt-br", hyphen: "pt-BR" },
  ro_RO: {
    // A getter, so that each lookup reads the value of the current brand: "ro" for rivolo, "rv"
    // for rivolo_ro. A plain value, or a copy of this entry made by spreading, would keep the
    // brand of the moment it was created.
    get short() {
      return brandValues.romanianCodes.short;
    },
    // "ron" or, for rivolo_ro, "rov". The other codes of this entry are the same for both brands.
    get long() {
      return brandValues.romanianCodes.long;
    },
    special: "ron",
    hyphen: "ro-RO",
    extra: "ro",
  },
  tr_TR: { short: "tr", long: "tur", special: "tur", hyphen: "tr-TR" },
  ar_AE: { short: "ar", long: "arb", special: "arb", hyphen: "ar-AE" },
  fa_IR: { short: "fa", long: "fas", special: "fas", hyphen: "fa-IR" },
  bg_BG: { short: "bg", long: "bgr", special: "bgr", hyphen: "bg-BG" },
  ku_TR: { short: "ku", long: "kur", special: "kur", hyphen: "ku-TR" },
  az_AZ: { short: "az", long: "aze", special: "aze", hyphen: "Cy-az-AZ" },
  pl_PL: { short: "pl", long: "pol", special: "pol", hyphen: "pl-PL" },
  de_DE: { short: "de", long: "ger", special: "ger", hyphen: "de-DE" },
  zh_CN: { short: "zh", long: "zho", special: "zho", hyphen: "zh-CN" },
  nl_NL: { short: "nl", long: "nld", special: "dut", hyphen: "nl-NL" },
  sv_SE: { short: "sv", long: "swe", special: "swe", hyphen: "sv-SE" },
  hi_IN: { short: "hi", long: "hin", special: "hin", hyphen: "hi-IN" },
  it_IT: { short: "it", long: "ita", special: "ita", hyphen: "it-IT" },
  el_GR: { short: "el", long: "gre", special: "gre", hyphen: "el-GR" },
  vi_VN: { short: "vi", long: "vie", special: "vie", hyphen: "vi-VN" },
  ko_KR: { short: "ko", long: "kor", special: "kor", hyphen: "ko-KR" },
  ja_JP: { short: "ja", long: "jpn", special: "jpn", hyphen: "ja-JP" },
  th_TH: { short: "th", long: "tha", special: "tha", hyphen: "th-TH" },
  ms_MY: { short: "msa", long: "msa", special: "msa", hyphen: "ms-MY" },
  da_DK: { short: "da", long: "dan", special: "dan", hyphen: "da-DK" },
  sw_KE: { short: "sw", long: "swa", special: "swa", hyphen: "sw-KE" },
  he_IL: { short: "he", long: "heb", special: "heb", hyphen: "he-IL" },
  am_ET: { short: "am", long: "amh", special: "amh", hyphen: "am-ET" },
};
