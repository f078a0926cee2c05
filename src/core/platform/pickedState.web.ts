/** The ARIA state of a toggle button. In browsers, "aria-selected" only works for tabs and options. */
export const pickedState = (isPicked: boolean): object => ({ "aria-pressed": isPicked });
