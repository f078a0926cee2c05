/*
 * Opens a single tournament if the path has a numeric segment, taking the last one, else a list
 * chosen by the path's words.
 */
import { openPage } from "@/core/navigation/openPage";
import { linkPlace, openLinkTarget } from "./linkTargets";
import { type AppLink, idsIn } from "./readAppLink";

/** One tournament, or those of the casino or of sport. */
export function openTournamentsLink(link: AppLink) {
  const tournamentId = idsIn(link).at(-1);
  if (tournamentId !== undefined) {
    openPage("TournamentDetailsPage", { tournamentId, place: linkPlace });
  } else openLinkTarget(isForCasino(link) ? "casinoTournaments" : "sportTournaments");
}

/**
 * "casino" wins even beside "sport"; "tv-games" counts just without "sport".
 */
function isForCasino({ segments }: AppLink): boolean {
  if (segments.includes("casino")) return true;
  return !segments.includes("sport") && segments.includes("tv-games");
}
