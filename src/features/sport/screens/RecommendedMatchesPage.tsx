/*
 * Shows the games of the recommendations controller in the common games page, with a drawing and
 * two texts for an empty list. The brand's values decide about the bar: it is left out where
 * `recommendsPromotedGames` is set. The `place` from the arguments becomes the source.
 */
import { homeValues } from "@/core/brand/homeValues";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { GamesListPageView } from "../components/GamesListPageView";
import { RecommendedGamesController } from "../featured/RecommendedGamesController";

export const RecommendedMatchesPage = ({
  arguments: { place },
}: PageProps<"RecommendedMatchesPage">) => (
  <GamesListPageView
    title={translate("TOP.RECOMMENDED_MATCHES")}
    list={useController(RecommendedGamesController)}
    hasBar={!homeValues.recommendsPromotedGames}
    empty={{
      drawing: "pitch",
      title: translate("RECOMMENDED_MATCHES.EMPTY_PAGE.TITLE"),
      text: translate("RECOMMENDED_MATCHES.EMPTY_PAGE.SUB_TITLE"),
      titleTestID: "EmptyRecommendedSportPage_RECOMMENDED_MATCHES.EMPTY_PAGE.TITLE",
    }}
    source={place}
  />
);
