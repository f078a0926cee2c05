import { createContext, useContext, useLayoutEffect } from "react";

/** With a string, the sections below wait for a second at most: see `ShortWait` for the two reasons. */
export type SectionWait = boolean | "skeleton" | "aside";

const Context = createContext<(wait: SectionWait) => void>(() => {});

export const SectionWaitProvider = Context.Provider;

/**
 * For a section of the home page, or a similar one, that doesn't know yet whether it has content. Keeps
 * its place, so that the sections below don't move. Does nothing on other pages.
 */
export function useSectionWait(wait: SectionWait) {
  const setWaiting = useContext(Context);
  useLayoutEffect(() => setWaiting(wait), [setWaiting, wait]);
}
