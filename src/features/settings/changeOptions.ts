import { changeModes } from "./UserSettingsController";

/** One choice of a settings page: what is stored, and the key of its name. */
export interface SettingsOption {
  readonly code: number;
  readonly name: string;
}

/** What to do if the odds of a bet change before it's placed. */
export const oddsChangeOptions: readonly SettingsOption[] = [
  { code: changeModes.askAlways, name: "SETTINGS.ODDS_CHANGES.ALWAYS_ASK" },
  { code: changeModes.acceptHigher, name: "SETTINGS.ODDS_CHANGES.HIGHER_ODDS" },
  { code: changeModes.acceptAny, name: "SETTINGS.ODDS_CHANGES.ANY_ODDS" },
];

/** What to do if the offer for a cash-out changes before it's carried out. */
export const cashOutChangeOptions: readonly SettingsOption[] = [
  { code: changeModes.askAlways, name: "SETTINGS.CASHOUT_CHANGES.ALWAYS_ASK" },
  { code: changeModes.acceptHigher, name: "SETTINGS.CASHOUT_CHANGES.HIGHER_CASHOUT" },
  { code: changeModes.acceptAny, name: "SETTINGS.CASHOUT_CHANGES.ACCEPT_ALL" },
];

/** The option with this code, or the first if a stored code no longer exists. */
export const findOption = (options: readonly SettingsOption[], code: number): SettingsOption =>
  options.find((option) => option.code === code) ?? (options[0] as SettingsOption);
