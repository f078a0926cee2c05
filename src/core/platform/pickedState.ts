/** The ARIA state of a toggle button. */
export const pickedState = (isPicked: boolean): object => ({ "aria-selected": isPicked });
