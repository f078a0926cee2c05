import { changeModes } from "./UserSettingsController";

/** One choice of a settings page: what is stored, and the key of its name. */
export interface SettingsOption {
  readonly code: number;
  readonly name: string;
}

/** When the price of a bet has moved before it was placed. */
export const oddsChangeOptions: readonly SettingsOption[] = [
  { code: changeModes.askAlways, name: "SETTINGS.ODDS_CHANGES.ALWAYS_ASK" },
  { code: changeModes.acceptHigher, name: "SETTINGS.ODDS_CHANGES.HIGHER_ODDS" },
  { code: changeModes.acceptAny, name: "SETTINGS.ODDS_CHANGES.ANY_ODDS" },
];

/** When the offer to pay a bet out has moved before it was accepted. */
export const cashOutChangeOptions: readonly SettingsOption[] = [
  { code: changeModes.askAlways, name: "SETTINGS.CASHOUT_CHANGES.ALWAYS_ASK" },
  { code: changeModes.acceptHigher, name: "SETTINGS.CASHOUT_CHANGES.HIGHER_CASHOUT" },
  { code: changeModes.acceptAny, name: "SETTINGS.CASHOUT_CHANGES.ACCEPT_ALL" },
];

/** The option with this code, or the first if a stored code no longer exists. */
export const findOption = (options: readonly SettingsOption[], code: number): SettingsOption =>
  options.find((option) => option.code === code) ?? (options[0] as SettingsOption);
