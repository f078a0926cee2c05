import { startValues } from "@/core/brand/startValues";
import { siteConfig } from "@/core/config/siteConfig";
import type { LanguageKey } from "@/core/localization/currentLanguageKey";
import type { LanguageSystem } from "@/core/localization/LanguageSystem";
import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/**
 * What to do if the odds of a new bet, or the amount of a cash-out offer, change before it's confirmed.
 */
export const changeModes = { askAlways: 0, acceptHigher: 1, acceptAny: 2 } as const;

/** How the player wants to bet. Kept on the phone. */
export interface UserSettings {
  /** One of `changeModes`, for the prices of a new bet. */
  readonly oddsMode: number;
  /** One of `changeModes`, for cash-out offers. */
  readonly cashOutMode: number;
  readonly langCode: string;
  /** One of `oddsFormats`. */
  readonly oddsFormat: number;
}

export interface NotificationSetting {
  /** Whether the site lets players change this setting. */
  readonly visible: boolean;
  readonly enabled: boolean;
  readonly defaultValue: boolean;
}

const settingsKey = "USER_SETTINGS";
const oddsFormatKey = "ODDS_FORMAT";
const winNotificationKey = "DUD_WIN_NOTIFICATION_ENABLED";

const initial = { oddsMode: 0, cashOutMode: 0, langCode: "en" };

/** Holds the player's settings and keeps them for the next start. */
export class UserSettingsController extends ChangeNotifier {
  settings: UserSettings = { ...initial, oddsFormat: 0 };
  /** The setting for notifications about won bets. */
  dudWinNotification: NotificationSetting = { visible: false, enabled: false, defaultValue: false };

  constructor(
    private readonly preferences: Preferences,
    private readonly language: Pick<LanguageSystem, "setAppLanguage">,
    /** Reloads all remote texts: the backend and the CMS answer in the language of the request. */
    private readonly reloadAll: () => void,
  ) {
    super();
  }

  start() {
    this.loadUserSettings();
    this.loadDudWinNotification();
  }

  loadUserSettings() {
    const oddsFormat = this.preferences.read(oddsFormatKey, startValues.oddsFormat);
    this.settings = { ...this.readStored(), oddsFormat };
    this.notify();
  }

  setOddsMode(oddsMode: number) {
    this.save({ oddsMode });
  }

  setCashOutMode(cashOutMode: number) {
    this.save({ cashOutMode });
  }

  /** Changes the language of everything: our own texts, the backend's, the content's. */
  async setLanguage(langCode: LanguageKey) {
    this.save({ langCode });
    await this.language.setAppLanguage(langCode);
    // The player may have chosen another language meanwhile.
    if (this.settings.langCode === langCode) this.reloadAll();
  }

  setOddsFormat(oddsFormat: number) {
    this.settings = { ...this.settings, oddsFormat };
    this.preferences.save(oddsFormatKey, oddsFormat);
    this.notify();
  }

  setDudWinNotifications(enabled: boolean) {
    this.preferences.save(winNotificationKey, enabled);
    this.dudWinNotification = { ...this.dudWinNotification, enabled };
    this.notify();
  }

  private loadDudWinNotification() {
    const { visible, defaultValue } = siteConfig().features.dudWinNotifications;
    // If the site no longer offers this setting, the player's choice is reset.
    if (!visible) this.preferences.save(winNotificationKey, false);
    const enabled = visible && this.preferences.read(winNotificationKey, defaultValue);
    this.dudWinNotification = { visible, enabled, defaultValue };
    this.notify();
  }

  private save(change: Partial<UserSettings>) {
    this.settings = { ...this.settings, ...change };
    const { oddsMode, cashOutMode, langCode } = this.settings;
    this.preferences.saveObject(settingsKey, {
      odds_mode: oddsMode,
      cashout_mode: cashOutMode,
      lang_code: langCode,
    });
    this.notify();
  }

  /** Missing values, and those of a wrong type, fall back to `initial`. */
  private readStored(): Omit<UserSettings, "oddsFormat"> {
    const { odds_mode, cashout_mode, lang_code } = this.preferences.readObject(settingsKey);
    return {
      oddsMode: Number.isInteger(odds_mode) ? Number(odds_mode) : initial.oddsMode,
      cashOutMode: Number.isInteger(cashout_mode) ? Number(cashout_mode) : initial.cashOutMode,
      langCode: typeof lang_code === "string" ? lang_code : initial.langCode,
    };
  }
}
