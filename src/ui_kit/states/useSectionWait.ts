import { createContext, useContext, useLayoutEffect } from "react";

/**
 * Whether the section is still loading, so that those below wait for it. With a string, they wait for a
 * second at most: "skeleton" if the skeleton is as high as the content, "aside" if the sections below
 * matter more.
 */
export type SectionWait = boolean | "skeleton" | "aside";

const Context = createContext<(wait: SectionWait) => void>(() => {});

export const SectionWaitProvider = Context.Provider;

/**
 * Tells home, or another page of sections, that this one is loading and may turn out to be empty. The
 * sections below then don't move when it has loaded. Does nothing on other pages.
 */
export function useSectionWait(wait: SectionWait) {
  const setWaiting = useContext(Context);
  useLayoutEffect(() => setWaiting(wait), [setWaiting, wait]);
}
