import type { JsonObject } from "@/core/backend/protocol";
import { siteConfig } from "@/core/config/siteConfig";

/** The player's filter for sport lists. Each flag hides the games without that property. */
export interface SportFilterState {
  readonly hasVideo: boolean;
  readonly hasFastTv: boolean;
  readonly isBoosted: boolean;
  readonly hasBetBuilder: boolean;
  readonly hasBetCloud: boolean;
  readonly isWatched: boolean;
}

export type SportListKind = "live" | "prematch";

export const noFilter: SportFilterState = {
  hasVideo: false,
  hasFastTv: false,
  isBoosted: false,
  hasBetBuilder: false,
  hasBetCloud: false,
  isWatched: false,
};

/** Whether any flag is set that applies to this kind of list. */
export function hasActiveListFilter(state: SportFilterState, kind: SportListKind): boolean {
  if (kind === "prematch") return Object.values(state).includes(true);
  return (
    state.hasBetCloud ||
    state.hasVideo ||
    state.hasFastTv ||
    state.isBoosted ||
    (state.isWatched && siteConfig().features.dudInsight.live.enabled)
  );
}

/** Whether a flag is set that the backend can't apply, so that the app has to filter the games. */
export const hasClientFilter = (state: SportFilterState): boolean =>
  state.hasVideo || state.hasFastTv || state.isBoosted || state.isWatched;

/** The flag `hasBetCloud` as a condition on competitions, which the backend applies. */
export const cloudAvailableFilter = ({ hasBetCloud }: SportFilterState): JsonObject =>
  hasBetCloud ? { cloud_available: true } : {};

export const isSameFilter = (one: SportFilterState, other: SportFilterState): boolean =>
  (Object.keys(noFilter) as (keyof SportFilterState)[]).every((flag) => one[flag] === other[flag]);
