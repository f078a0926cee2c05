import { createContext, useContext, useLayoutEffect } from "react";

/** With a name, the sections below wait no longer than a second: `ShortWait` tells why. */
export type SectionWait = boolean | "skeleton" | "aside";

const Context = createContext<(wait: SectionWait) => void>(() => {});

export const SectionWaitProvider = Context.Provider;

/**
 * For a section of the home page, or of one like it, that can't know yet whether it has something to
 * show. Its place is kept, and what comes below doesn't move. On other pages it does nothing.
 */
export function useSectionWait(wait: SectionWait) {
  const setWaiting = useContext(Context);
  useLayoutEffect(() => setWaiting(wait), [setWaiting, wait]);
}
