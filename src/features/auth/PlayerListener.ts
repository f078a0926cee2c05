import type { PlayerUpdate } from "./PlayerUpdate";
import type { UserProfile } from "./UserProfile";

/** What a controller does as players come and go. */
export interface PlayerListener {
  /** The player's profile is there: at once if it is already, then after each login, account switch and break. */
  onProfile?(profile: UserProfile): void;
  /** The player has left, or goes on in another account: nothing of theirs may stay. */
  onLogout?(): void;
  /** The backend has news of the player: `onUpdate: ({ cashOuts }) => cashOuts && this.take(cashOuts)`. */
  onUpdate?(update: PlayerUpdate): void;
}
