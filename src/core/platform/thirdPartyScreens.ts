import { requireOptionalNativeModule } from "expo";

/** Our own part of the native app: see `modules/phone/`. */
interface OthersScreens {
  /** The player has left, and isn't back on the app's own pages yet. */
  readonly hasLeft: boolean;
  /** Whether screens close behind a player who has left. */
  setLocked(isLocked: boolean): void;
  addListener(event: "onLeave" | "onAbsence", listener: () => void): { remove(): void };
}

/**
 * Libraries of other companies bring screens of their own. Android's lie over everything that the app
 * draws, its lock included, and look as if the player had left. iPhones' lie beneath the lock.
 */
export const thirdPartyScreens = requireOptionalNativeModule<OthersScreens>("OthersScreens");
