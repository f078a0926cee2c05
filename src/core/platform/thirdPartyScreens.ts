import { requireOptionalNativeModule } from "expo";

/** Our own native module: see `modules/phone/`. */
interface OthersScreens {
  /** Whether the player has left the app and not yet returned to one of its own pages. */
  readonly hasLeft: boolean;
  /** Whether third-party screens are closed when the player has been away. */
  setLocked(isLocked: boolean): void;
  addListener(event: "onLeave" | "onAbsence", listener: () => void): { remove(): void };
}

/**
 * Watches the native screens that libraries bring along. On Android, those cover everything that the app
 * renders, even its lock screen, and `AppState` looks as if the player had left. `null` on iPhones,
 * where the lock screen covers them.
 */
export const thirdPartyScreens = requireOptionalNativeModule<OthersScreens>("OthersScreens");
