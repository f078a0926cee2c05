import { integer, type Kind } from "@/core/config/kinds";
import { currentUserId } from "@/core/session/currentUserId";

// The place in this list is the content service's code.
const visibilities = ["both", "loggedIn", "guest"] as const;

/** Whom an item is for. */
export type CmsVisibility = (typeof visibilities)[number];

export const cmsVisibility: Kind<CmsVisibility> = (found, path) =>
  visibilities[integer()(found, path)] ?? "both";

export const cmsVisibilityCode = (visibility: CmsVisibility) => visibilities.indexOf(visibility);

export const isVisibleForLoginState = (
  showTo: CmsVisibility,
  isLoggedIn = currentUserId() !== "",
): boolean => showTo === "both" || (showTo === "loggedIn") === isLoggedIn;
