let isChild = false;

/** Whether the player plays from an account in a further currency, a child of the main one. */
export const isChildSession = (): boolean => isChild;

/** The profile says it; without an argument, it is the main account or nobody's. */
export function setIsChildSession(next = false) {
  isChild = next;
}
