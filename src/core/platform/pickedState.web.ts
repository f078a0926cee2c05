/** Tells screen readers whether a button is picked. Browsers know "selected" for tabs and options only. */
export const pickedState = (isPicked: boolean): object => ({ "aria-pressed": isPicked });
