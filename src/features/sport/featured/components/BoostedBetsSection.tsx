/*
 * Connects the boosted games to a carousel and reports to the section wait while their list is
 * still loading. The controller is passed on whole, since FeaturedGames reads the games, the
 * status and each single game from it. The same source goes to the cards and to the full page.
 */
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { BoostedGamesController } from "../BoostedGamesController";
import { FeaturedGames } from "./FeaturedGames";
import type { SectionProps } from "./SectionProps";
import { useIsWaiting } from "./useIsWaiting";

export function BoostedBetsSection({ source = "top_boosted_odds" }: SectionProps) {
  const list = useController(BoostedGamesController);
  useSectionWait(useIsWaiting(list));
  return (
    <FeaturedGames
      title={translate("SPORT.PRE_MATCH.HIGHLIGHTS.BOOSTED_ODDS.TITLE")}
      icon="boost"
      list={list}
      source={source}
      onViewAll={() => openPage("BoostedOddsPage", { place: source })}
    />
  );
}
