import { createContext, useContext, useLayoutEffect } from "react";

/**
 * Whether a section is still loading: the sections below it wait, so that they don't move later. With a
 * string, they wait for a second at most: "skeleton" if the skeleton is as high as the content, "aside"
 * if the sections below matter more.
 */
export type SectionWait = boolean | "skeleton" | "aside";

const Context = createContext<(wait: SectionWait) => void>(() => {});

export const SectionWaitProvider = Context.Provider;

/**
 * For a section of home, or of another page of sections: reports that it's loading and may turn out to
 * be empty, so that the sections below don't move when it has loaded. Does nothing on other pages.
 */
export function useSectionWait(wait: SectionWait) {
  const setWaiting = useContext(Context);
  useLayoutEffect(() => setWaiting(wait), [setWaiting, wait]);
}
