import { oddsFormats } from "./OddsFormatter";

/** The ways to write a price, each with its code and the key of its name. The first is the usual one. */
export const oddsFormatOptions = [
  { code: oddsFormats.decimal, name: "SETTINGS.ODDS_FORMAT.DECIMAL" },
  { code: oddsFormats.fractional, name: "SETTINGS.ODDS_FORMAT.FRACTIONAL" },
  { code: oddsFormats.american, name: "SETTINGS.ODDS_FORMAT.AMERICAN" },
  { code: oddsFormats.hongKong, name: "SETTINGS.ODDS_FORMAT.HONG_KONG" },
  { code: oddsFormats.malay, name: "SETTINGS.ODDS_FORMAT.MALAY" },
  { code: oddsFormats.indonesian, name: "SETTINGS.ODDS_FORMAT.INDO" },
] as const;
