export interface RecoveryProps {
  /** What the player has typed elsewhere: an e-mail address, a phone number from "+" on, or neither. */
  readonly contact?: string;
}
