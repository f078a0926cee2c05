import { oddsFormats } from "./OddsFormatter";

/**
 * The odds formats to choose from, each with its code and its name's text key. The first is the default.
 */
export const oddsFormatOptions = [
  { code: oddsFormats.decimal, name: "SETTINGS.ODDS_FORMAT.DECIMAL" },
  { code: oddsFormats.fractional, name: "SETTINGS.ODDS_FORMAT.FRACTIONAL" },
  { code: oddsFormats.american, name: "SETTINGS.ODDS_FORMAT.AMERICAN" },
  { code: oddsFormats.hongKong, name: "SETTINGS.ODDS_FORMAT.HONG_KONG" },
  { code: oddsFormats.malay, name: "SETTINGS.ODDS_FORMAT.MALAY" },
  { code: oddsFormats.indonesian, name: "SETTINGS.ODDS_FORMAT.INDO" },
] as const;
