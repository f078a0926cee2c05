/*
 * Shows the recommended slots in a carousel, on the home page or in a lobby. The exported
 * component only decides whether the section appears, and the inner one connects it to the
 * controller's list. In a lobby the cards are smaller and the title has no icon.
 */
import { siteConfig } from "@/core/config/siteConfig";
import { openPage } from "@/core/navigation/openPage";
import type { CasinoLobby } from "@/core/navigation/pages";
import { useHasCasino } from "@/core/navigation/useHasCasino";
import { useController } from "@/core/state/useController";
import { trackAiRecommendedGameClick } from "../recommendedEvents";
import { SuggestedCasinoGamesController } from "../SuggestedCasinoGamesController";
import { GamesCarousel } from "./GamesCarousel";
import { useRecommendedSlotsTitle } from "./useRecommendedSlotsTitle";

interface Props {
  /** The lobby that shows the section; unset on the home page. */
  readonly lobby?: CasinoLobby;
}

/** The slots that the content service recommends. */
export function AIRecommendedSlots({ lobby }: Props) {
  const hasCasino = useHasCasino();
  // Two separate switches: `casino` counts when a lobby is given, `top` when none is.
  const { top, casino } = siteConfig().casino.recommendedSlots;
  return (lobby ? casino : top) && hasCasino ? <RecommendedSlots lobby={lobby} /> : null;
}

/**
 * Kept apart so that its hooks run only when the section is shown. `onTap` gets the tracking
 * function itself, as a new arrow function at each render would defeat the memoised tiles.
 */
function RecommendedSlots({ lobby }: Props) {
  const { aiRecommendedGames } = useController(SuggestedCasinoGamesController);
  const title = useRecommendedSlotsTitle();
  return (
    <GamesCarousel
      title={title}
      testIDs={{
        title: `AIRecommendedSlots_Title_${title}`,
        index: "AIRecommendedSlotsSlider_Counter_current",
        count: "AIRecommendedSlotsSlider_Counter_length",
        viewAll: "AIRecommendedSlots_VIEW_ALL_BUTTON",
      }}
      icon={lobby ? undefined : "flash"}
      list={aiRecommendedGames}
      place="CASINO_SLOTS_AI_RECOMMENDED_WIDGET"
      isSmall={lobby !== undefined}
      onTap={trackAiRecommendedGameClick}
      onViewAll={() => openPage("AIRecommendedCasinoSlotsPage")}
    />
  );
}
