import type { Preferences } from "@/core/platform/Preferences";
import type { RateAppSettings } from "./readRateAppSettings";

const keys = {
  minimumDate: "rateMyApp_minimumDate",
  launches: "rateMyApp_launches",
  doNotOpenAgain: "rateMyApp_doNotOpenAgain",
} as const;

const day = 86_400_000;

/** Knows whether the player has used the app for long enough to be asked what they think of it. */
export class RatePrompt {
  private minimumDate: number;
  private launches: number;
  private doNotOpenAgain: boolean;

  /** Each instance counts as one more start of the app. */
  constructor(
    private readonly preferences: Preferences,
    private readonly settings: RateAppSettings,
  ) {
    const firstDate = Date.now() + settings.minDays * day;
    this.minimumDate = preferences.read(keys.minimumDate, firstDate);
    this.launches = preferences.read(keys.launches, 0) + 1;
    this.doNotOpenAgain = preferences.read(keys.doNotOpenAgain, false);
    this.save();
  }

  /** Whether the player has given a final answer. */
  get isAnswered(): boolean {
    return this.doNotOpenAgain;
  }

  get isDue(): boolean {
    const hasUsedIt = Date.now() > this.minimumDate && this.launches >= this.settings.minLaunches;
    return hasUsedIt && !this.doNotOpenAgain;
  }

  onAnswer() {
    this.doNotOpenAgain = true;
    this.save();
  }

  onLater() {
    this.minimumDate = Date.now() + this.settings.remindDays * day;
    this.launches -= this.settings.remindLaunches;
    this.save();
  }

  /**
   * Lets the app ask again after an update, although the player has given a final answer. This isn't
   * stored: if the player doesn't react before the app closes, the old answer counts again.
   */
  clearDoNotOpenAgain() {
    this.doNotOpenAgain = false;
  }

  private save() {
    this.preferences.save(keys.minimumDate, this.minimumDate);
    this.preferences.save(keys.launches, this.launches);
    this.preferences.save(keys.doNotOpenAgain, this.doNotOpenAgain);
  }
}
