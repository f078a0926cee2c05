/** How far a page's data are. `gameNotFound`: the answer came, and there is nothing to show. */
export type LoadStatus = "init" | "loading" | "loaded" | "error" | "gameNotFound";

/** Nobody has asked yet, or the answer is still to come. */
export const isLoadPending = (status: LoadStatus): boolean =>
  status === "init" || status === "loading";
