import { AccessibilityInfo } from "react-native";

type Change = "reduceMotionChanged" | "screenReaderChanged";

/**
 * An accessibility setting of the phone, requested once and then kept current for all components that
 * use it.
 */
export class PhoneSetting {
  private readonly listeners = new Set<() => void>();
  private isOn = false;
  private isWatched = false;

  constructor(
    private readonly change: Change,
    private readonly ask: () => Promise<boolean>,
  ) {}

  /** Never unsubscribes: the setting is needed as long as the app runs. */
  private watch() {
    if (this.isWatched) return;
    this.isWatched = true;
    AccessibilityInfo.addEventListener(this.change, this.update);
    this.ask().then(this.update, () => undefined);
  }

  private readonly update = (isOn: boolean) => {
    if (isOn === this.isOn) return;
    this.isOn = isOn;
    for (const listener of this.listeners) listener();
  };

  /** False until the phone has reported the setting. */
  readonly read = (): boolean => {
    this.watch();
    return this.isOn;
  };

  readonly subscribe = (listener: () => void) => {
    this.watch();
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };
}
