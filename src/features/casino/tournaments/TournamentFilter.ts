import { readUtcDate } from "@/core/formats/parseUtcDate";
import type { Tournament } from "./Tournament";
import type { Stage, TypeId } from "./tournamentCodes";

export interface TournamentFilter {
  /** An empty list means all, too. */
  readonly statuses: readonly Stage[];
  readonly registrationStarted: boolean;
  readonly registrationFinished: boolean;
  readonly types: readonly TypeId[];
}

export const defaultTournamentFilter: TournamentFilter = {
  statuses: ["future", "running"],
  registrationStarted: true,
  registrationFinished: false,
  types: ["classic"],
};

export const allTournaments: TournamentFilter = {
  statuses: ["all"],
  registrationStarted: false,
  registrationFinished: false,
  types: [],
};

/** Text keys, relative to that of the filters. */
export const statusLabels: Readonly<Record<Stage, string>> = {
  all: "STATUS_ALL",
  future: "STATUS_UPCOMING",
  running: "STATUS_LIVE",
  finished: "STATUS_FINISHED",
  canceled: "STATUS_CANCELED",
};

export const isSameFilter = (a: TournamentFilter, b: TournamentFilter): boolean =>
  a.registrationStarted === b.registrationStarted &&
  a.registrationFinished === b.registrationFinished &&
  a.statuses.join() === b.statuses.join() &&
  a.types.join() === b.types.join();

export const toggle = <Item>(items: readonly Item[], item: Item): readonly Item[] =>
  items.includes(item) ? items.filter((one) => one !== item) : [...items, item];

/**
 * Selects or deselects a stage. "all" deselects the single stages, and each of these deselects "all".
 */
export function toggleStatus(statuses: readonly Stage[], status: Stage): readonly Stage[] {
  if (status === "all" && !statuses.includes("all")) return ["all"];
  return toggle(statuses, status).filter((one) => one !== "all" || status === "all");
}

/** Filters as the backend does, and by the end of registration, which the backend can't. */
export function passesFilter(tournament: Tournament, filter: TournamentFilter): boolean {
  const { stage, type } = tournament;
  const { statuses, types } = filter;
  const isWantedStage =
    statuses.length === 0 || statuses[0] === "all" || (stage && statuses.includes(stage));
  const isWantedType = types.length !== 1 || types[0] === type;
  return Boolean(isWantedStage) && isWantedType && passesRegistration(tournament, filter);
}

function passesRegistration(
  { stage, registrationStartDate, registrationEndDate }: Tournament,
  { registrationStarted, registrationFinished }: TournamentFilter,
): boolean {
  if (registrationStarted === registrationFinished) return true;
  if (registrationFinished) return isOver(registrationEndDate) ?? true;
  // For finished and cancelled tournaments it doesn't matter whether the registration is over: nobody
  // wants to join them.
  const isToJoin = stage === "future" || stage === "running";
  return (isOver(registrationStartDate) ?? true) && !(isToJoin && isOver(registrationEndDate));
}

/** `undefined` if the date is missing. */
function isOver(time: string): boolean | undefined {
  const date = readUtcDate(time);
  return date === undefined ? undefined : date < Date.now();
}
