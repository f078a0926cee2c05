export interface RecoveryProps {
  /** The text typed on the previous page: an e-mail address, a phone number with "+", or neither. */
  readonly contact?: string;
}
