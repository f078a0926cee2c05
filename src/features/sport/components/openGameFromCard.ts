/*
 * Logs a tap on a game's card with the ids of its sport, region and competition, then opens the
 * game's page.
 */
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { openPage } from "@/core/navigation/openPage";
import type { GameFields } from "@/core/sport/GameModel";

export function openGameFromCard({ id: gameId, sport, region, competition }: GameFields) {
  logAnalyticsEvent("dud_match_click", {
    sport_id: sport.id,
    region_id: region.id,
    competition_id: competition.id,
    match_id: gameId,
  });
  openPage("GamePage", { gameId });
}
