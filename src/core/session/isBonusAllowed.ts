let isAllowed = true;

/** Whether the player may get bonuses. True for guests, who may once they log in. */
export const isBonusAllowed = (): boolean => isAllowed;

/** Set by the profile. Without an argument: true. */
export function setIsBonusAllowed(next = true) {
  isAllowed = next;
}
