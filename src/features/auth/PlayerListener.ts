import type { PlayerUpdate } from "./PlayerUpdate";
import type { UserProfile } from "./UserProfile";

/** Handlers for a controller that holds a player's data. */
export interface PlayerListener {
  /**
   * The profile has loaded. Called at once if it already has, then after each login, account switch and
   * reconnect.
   */
  onProfile?(profile: UserProfile): void;
  /** The player has logged out or switched accounts: drop all of their data. */
  onLogout?(): void;
  /** The backend has pushed an update: `onUpdate: ({ cashOuts }) => cashOuts && this.take(cashOuts)`. */
  onUpdate?(update: PlayerUpdate): void;
}
