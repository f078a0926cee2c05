/** Whether data have loaded. `gameNotFound`: the answer came, but there's nothing to show. */
export type LoadStatus = "init" | "loading" | "loaded" | "error" | "gameNotFound";

/** Not requested yet, or still loading. */
export const isLoadPending = (status: LoadStatus): boolean =>
  status === "init" || status === "loading";
