import { integer, type Schema } from "../parsing/schemas";

// The content service sends the index in this list.
const visibilities = ["both", "loggedIn", "guest"] as const;

/** Who can see an item. */
export type CmsVisibility = (typeof visibilities)[number];

export const cmsVisibility: Schema<CmsVisibility> = (raw, path) =>
  visibilities[integer()(raw, path)] ?? "both";

export const cmsVisibilityCode = (visibility: CmsVisibility) => visibilities.indexOf(visibility);

/**
 * `playerId` is the session's. It's also set while a stored login is being restored, so that such
 * players don't see what is for guests.
 */
export const isVisibleForLoginState = (showTo: CmsVisibility, playerId: string): boolean =>
  showTo === "both" || (showTo === "loggedIn") === (playerId !== "");
