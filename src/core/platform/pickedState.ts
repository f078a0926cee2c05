/** Tells screen readers whether a button is picked. */
export const pickedState = (isPicked: boolean): object => ({ "aria-selected": isPicked });
