import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { PlayerSession } from "./PlayerSession";
import type { Credentials } from "./SavedLogin";

/** A login to which the backend has said yes, be it that it still wants a second factor. */
export interface AcceptedLogin {
  readonly session: PlayerSession;
  /** It tells of the player, too. */
  readonly answer: CustomCorvexAnswer;
  /** Whether the player has shown who they are. Otherwise the phone remembered them. */
  readonly isTyped: boolean;
  /** What led to it. None for a login that was only restored, or given by a token. */
  readonly credentials?: Credentials;
}
