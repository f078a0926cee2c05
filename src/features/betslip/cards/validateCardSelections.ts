import { dudTypes } from "@/core/bets/dudTypes";
import type { DudType } from "@/core/config/couponTabs";
import { siteConfig } from "@/core/config/siteConfig";
import type { BetslipSelection } from "../BetslipSelection";
import type { Problem } from "./DudCard";

type Selections = readonly BetslipSelection[];

const min: Partial<Record<DudType, number>> = {
  multiple: 2,
  system: 3,
  chain: 2,
  chainCollapsed: 2,
};
const maxInSystem = 16;

/** Whether a bet of this kind can have this number of outcomes. */
export const takesCount = (type: DudType, count: number): boolean =>
  count >= (min[type] ?? 0) && count === (dudTypes[type].required ?? count);

/**
 * For restricted outcomes with too few unrestricted ones. The problem has no text, since the slip shows
 * one notice for all cards.
 */
const restricted: Problem = { key: "" };

/** Why a bet of this kind can't be made of the selections. Call `markConflicts` on them first. */
export function validateCardSelections(type: DudType, selections: Selections): Problem | undefined {
  const restriction = hasTooFewCombinableSelections(selections) ? restricted : undefined;
  if (type === "single") return findBroken(selections) ?? restriction;
  if (selections.length < (min[type] ?? 0)) {
    return { key: "COUPON.OUTCOMES_LIST_TO_SHORT_WARNING" };
  }
  if (type === "system" && selections.length > maxInSystem) {
    const maxLength = `${maxInSystem}`;
    return { key: "COUPON.OUTCOMES_LIST_TO_LONG_WARNING", arguments: { maxLength } };
  }
  if (restriction) return restriction;
  if (!canCombine(selections)) return { key: "COUPON.OUTCOMES_CANNOT_BE_COMBINED" };
  return findBroken(selections);
}

/** Whether the selections can be combined. Suspended ones count, too, since they may reopen. */
export const canCombine = (selections: Selections): boolean =>
  !hasTooFewCombinableSelections(selections) &&
  !selections.some(({ hasConflict, chainingNotAllowed }) => hasConflict || chainingNotAllowed);

const findBroken = (selections: Selections): Problem | undefined =>
  selections.some(({ broken }) => broken)
    ? { key: "COUPON.SELECTIONS_HAS_BROKEN_EVENTS" }
    : undefined;

const minUnrestricted = 3;

/**
 * Outcomes of some competitions and teams can only be bet on together with at least three that aren't
 * restricted.
 */
export function hasTooFewCombinableSelections(selections: Selections): boolean {
  const { enabled, teamIds, competitions } = siteConfig().bettingOptions.restrictedCompetitions;
  if (!enabled) return false;
  const free = selections.filter(
    ({ competitionId = 0, teamIds: teams }) =>
      !competitions.includes(competitionId) && !teams.some((id) => teamIds.includes(id)),
  );
  return free.length < selections.length && free.length < minUnrestricted;
}
