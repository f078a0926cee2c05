/*
 * Shows the recommended games as a titled carousel that several pages share. The source prop names
 * the place on the page: it goes to the games, picks the screen name for analytics and travels on
 * to the page with the full list. The whole section sits inside an onboarding target, so that a
 * tour can point at it.
 */
import { analyticsTracker } from "@/core/analytics/AnalyticsTracker";
import { analyticsScreenName } from "@/core/analytics/analyticsNames";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { OnboardingTarget } from "@/features/onboarding/components/OnboardingTarget";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { RecommendedGamesController } from "../RecommendedGamesController";
import { FeaturedGames } from "./FeaturedGames";
import type { SectionProps } from "./SectionProps";
import { useIsWaiting } from "./useIsWaiting";

/**
 * Both the default source and the mark of the home page: the click handler compares with it to
 * tell the screens apart.
 */
const atHome = "top_recommended_matches";

export function RecommendedMatchesSection({ source = atHome }: SectionProps) {
  const list = useController(RecommendedGamesController);
  useSectionWait(useIsWaiting(list));
  return (
    <OnboardingTarget id="recommendedGames">
      <FeaturedGames
        title={translate("TOP.RECOMMENDED_MATCHES")}
        icon="like"
        testIDs={{ title: "TopRecommendedMatches_Text_RECOMMENDED_MATCHES" }}
        list={list}
        source={source}
        onViewAll={(index) => {
          // Any source but the default counts as the prematch screen, for example
          // "prematch_highlights_recommended_matches". A third page would need its own case here.
          // The number of games is read at the tap, not at the render.
          analyticsTracker.trackClick({
            id: "recommended_matches_view_all",
            name: "View All",
            type: "Button",
            group: "recommended_matches",
            screen: { name: analyticsScreenName(source === atHome ? "top" : "prematch") },
            meta: {
              element_meta: { total_matches: list.games.length, current_index: index },
              element_index: 0,
            },
          });
          openPage("RecommendedMatchesPage", { place: source });
        }}
      />
    </OnboardingTarget>
  );
}
