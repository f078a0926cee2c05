import type { PlayerNews } from "./PlayerNews";
import type { UserProfile } from "./UserProfile";

/** What a controller does as players come and go. */
export interface PlayerFollower {
  /** The player's profile is there: at once if it is already, then after each login, account switch and break. */
  load?(profile: UserProfile): void;
  /** The player has left, or goes on in another account: nothing of theirs may stay. */
  forget?(): void;
  /** The backend has news of the player: `hear: ({ cashOuts }) => cashOuts && this.take(cashOuts)`. */
  hear?(news: PlayerNews): void;
}
