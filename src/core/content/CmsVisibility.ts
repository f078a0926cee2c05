import { integer, type Schema } from "../parsing/schemas";

// The place in this list is the content service's code.
const visibilities = ["both", "loggedIn", "guest"] as const;

/** Whom an item is for. */
export type CmsVisibility = (typeof visibilities)[number];

export const cmsVisibility: Schema<CmsVisibility> = (raw, path) =>
  visibilities[integer()(raw, path)] ?? "both";

export const cmsVisibilityCode = (visibility: CmsVisibility) => visibilities.indexOf(visibility);

/** Whoever will be logged in again in a moment is no guest: `playerId` is the session's. */
export const isVisibleForLoginState = (showTo: CmsVisibility, playerId: string): boolean =>
  showTo === "both" || (showTo === "loggedIn") === (playerId !== "");
