/** How far a page's data are. `gameNotFound`: the answer came, and there is nothing to show. */
export type LoadStatus = "init" | "loading" | "loaded" | "error" | "gameNotFound";
