import { currentLanguageKey, type LanguageKey } from "../localization/currentLanguageKey";

export type WeekDay = 0 | 1 | 2 | 3 | 4 | 5 | 6;

const monday = 1;

/** English is here for players of all countries, most of which begin with Monday. */
const otherBeginnings: Readonly<Record<LanguageKey, WeekDay>> = {
  am_ET: 0,
  en_CA: 0,
  fa_IR: 6,
  he_IL: 0,
  hi_IN: 0,
  ja_JP: 0,
  ko_KR: 0,
  pt_BR: 0,
  pt_PT: 0,
  sw_KE: 0,
  th_TH: 0,
};

/** With which day the player's week begins; 0 is Sunday. */
export const firstWeekDay = (): WeekDay => otherBeginnings[currentLanguageKey()] ?? monday;
