/*
 * Opens a competition's page with the ids and names of its sport and region, the sport's name
 * being made by `sportTitle`.
 */
import { openPage } from "@/core/navigation/openPage";
import type { GamePlace } from "@/core/sport/GameModel";
import { sportTitle } from "../../components/NavigationTabs";

export function openCompetition(
  competitionId: number,
  { sport, region }: Pick<GamePlace, "sport" | "region">,
) {
  openPage("CompetitionPage", {
    competitionId,
    regionId: region.id,
    sportId: sport.id,
    sportName: sportTitle(sport),
    regionName: region.name,
  });
}
