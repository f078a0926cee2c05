import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { PlayerSession } from "./PlayerSession";
import type { Credentials } from "./SavedLogin";

/** A login that the backend has accepted, though it may still need a second factor. */
export interface AcceptedLogin {
  readonly session: PlayerSession;
  /** The backend's answer to the login, which also holds the player's details. */
  readonly answer: CustomCorvexAnswer;
  /** The player has just logged in themselves; false for a login that the phone remembered. */
  readonly isTyped: boolean;
  /** Username and password of the login, typed or saved; unset if a token was enough. */
  readonly credentials?: Credentials;
}
