import { createContext, useContext, useLayoutEffect } from "react";

const Context = createContext<(isWaiting: boolean) => void>(() => {});

export const SectionWaitProvider = Context.Provider;

/**
 * For a section of the home page, or of one like it, that can't know yet whether it has something to
 * show. Its place is kept, and what comes below doesn't move. On other pages it does nothing.
 */
export function useSectionWait(isWaiting: boolean) {
  const setWaiting = useContext(Context);
  useLayoutEffect(() => setWaiting(isWaiting), [setWaiting, isWaiting]);
}
