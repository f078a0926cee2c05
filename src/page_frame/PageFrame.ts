import { createContext, useContext } from "react";

/** How a page is shown, and how it closes. */
export interface PageFrame {
  /** A tab is a main page: it has no way back. */
  readonly kind: "page" | "sheet" | "tab";
  readonly close: () => void;
}

const Context = createContext<PageFrame>({ kind: "page", close: () => undefined });

export const PageFrameProvider = Context.Provider;

/**
 * For components around a page's content, such as its app bar. The page itself gets `close` as a prop.
 */
export const usePageFrame = (): PageFrame => useContext(Context);
