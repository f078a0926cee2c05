let isChild = false;

/** Whether the player plays from an account in a further currency, a child of the main one. */
export const isChildSession = (): boolean => isChild;

/** Set by the profile. Without an argument: false. */
export function setIsChildSession(next = false) {
  isChild = next;
}
