export interface RecoveryProps {
  /**
   * What the player has typed on the page before: an e-mail address, a phone number with "+", or
   * neither.
   */
  readonly contact?: string;
}
