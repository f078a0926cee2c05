import { popToRootOrPayment } from "@/core/navigation/closeDrawerAndPopToRoot";
import {
  openMainTab,
  openSportLiveTab,
  openSportPrematchTab,
} from "@/core/navigation/mainTabOpeners";
import { type NavigationValue, navigationValues } from "@/core/navigation/navigationValues";
import { openPage } from "@/core/navigation/openPage";
import { isEsport } from "@/core/sport/catalog/esportSportIds";
import { sportCatalog } from "@/core/sport/catalog/sportCatalog";
import { type AppLink, idsIn, readId, segmentAfter } from "./readAppLink";

/** Opens a game. Going back from it leads to the sport tab, if the site has one. */
export function openGameAfterSportTab(gameId: number | undefined) {
  if (gameId === undefined) return;
  openMainTab("sport");
  openPage("GamePage", { gameId });
}

export const openSelectedEventLink = (link: AppLink) =>
  openGameAfterSportTab(readId(segmentAfter(link, "selectedEvent")));

/** A game or a competition, named in the query. */
export function openSportLinkQuery({ query }: AppLink) {
  const read = (name: string) => readId(query.get(name) ?? "");
  if (query.has("game")) return openGameAfterSportTab(read("game"));
  popToRootOrPayment();
  const [competitionId = 0, regionId = 0, sportId = 0] = ["competition", "region", "sport"].map(
    read,
  );
  if (competitionId || regionId) openPage("CompetitionPage", { competitionId, regionId, sportId });
}

/** Opens a game if the path has exactly two numbers, else the live or the upcoming games. */
export function handleSportLink(link: AppLink) {
  const [, gameId, ...others] = idsIn(link);
  if (gameId !== undefined && others.length === 0) return openPage("GamePage", { gameId });
  const sport = findSport(segmentAfter(link, "event-view"));
  if (isEsport(sport?.id ?? 0)) return;
  const half = lastOf(link.segments, ["live", "today", "pre-match"]) ?? "live";
  if (half === "live") openSportLiveTab();
  else openSportPrematchTab();
}

/** Opens a game of e-sports if the path ends with its id, else the live or the upcoming games. */
export function handleEsportLink({ query, segments }: AppLink) {
  const gameId = readId(segments.at(-1));
  if (gameId !== undefined) return openPage("GamePage", { gameId });
  const half = lastOf(segments, ["live", "today", "upcoming"]) ?? query.get("type") ?? "live";
  const isLive = !["today", "upcoming", "preMatch"].includes(half);
  const sport: NavigationValue = {
    id: readId(query.get("sport") ?? ""),
    key: segments.findLast((segment) => findSport(segment)),
  };
  navigationValues.setValue("eSportIndex", { index: isLive ? 0 : 1 });
  navigationValues.setValue(isLive ? "eLiveIndex" : "ePrematchIndex", sport);
  openPage("ESportPage");
}

const findSport = (alias: string | undefined) =>
  sportCatalog.find((sport) => alias !== undefined && sport.alias === alias);

const lastOf = (segments: readonly string[], words: readonly string[]) =>
  segments.findLast((segment) => words.includes(segment));
