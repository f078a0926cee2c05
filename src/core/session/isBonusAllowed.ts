let isAllowed = true;

/** Whether the player may get bonuses; guests may, once they log in. */
export const isBonusAllowed = (): boolean => isAllowed;

/** The profile says it; without an argument, nobody has been told otherwise. */
export function setIsBonusAllowed(next = true) {
  isAllowed = next;
}
