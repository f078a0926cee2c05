/*
 * Puts a deck of game cards on a page and shows the player's position in it. Three shared
 * controllers feed the page's own one: two with games, passed as a list of sources, and the
 * betslip. The page reads the status and the number of cards from that controller, while
 * `Position` listens to the deck inside it. An empty set of cards shows the "no games" state, and
 * a retry goes back to the same controller.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { analyticsTracker } from "@/core/analytics/AnalyticsTracker";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { PageContent } from "@/ui_kit/states/PageContent";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { noGames } from "../components/noGames";
import { BoostedGamesController } from "../featured/BoostedGamesController";
import { SwipeTable } from "../featured/components/SwipeTable";
import { RecommendedGamesController } from "../featured/RecommendedGamesController";
import type { SwipeCard } from "../featured/swipe/buildSwipeDeck";
import { MatchSwipeController } from "../featured/swipe/MatchSwipeController";
import type { SwipeDeckController } from "../featured/swipe/SwipeDeckController";
import { swipeScreen, trackSwipeButton } from "../featured/swipe/swipeEvents";
import { useSwipeSource } from "../featured/swipe/useSwipeSource";

/** Swipe cards: the player swipes through games to add bets on them. */
export function SwipeCardsPage() {
  const recommended = useController(RecommendedGamesController);
  const boosted = useController(BoostedGamesController);
  const betslip = useController(BetslipController);
  const swipe = usePageController(MatchSwipeController, (swipe) =>
    swipe.start([recommended, boosted], betslip),
  );
  const status = useNotifier(swipe, ({ status }) => status);
  const count = useNotifier(swipe, ({ cards }) => cards.length);
  useSwipeSource(betslip);
  // The empty dependency list reports the view after mounting and not again on redraws. `void`
  // makes the effect return nothing, since React would take a returned value for its cleanup.
  useEffect(() => void analyticsTracker.trackScreenView(swipeScreen), []);
  return (
    <View style={styles.page}>
      <MainAppBar
        title={translate("TINDER.TITLE")}
        onBack={() => trackSwipeButton("close")}
        actions={<Position deck={swipe.deck} count={count} />}
      />
      <PageContent
        status={status}
        isEmpty={count === 0}
        skeleton={<SkeletonBlock radius={5} style={styles.skeleton} />}
        empty={noGames()}
        onRetry={() => swipe.retry()}
      >
        <SwipeTable swipe={swipe} />
      </PageContent>
    </View>
  );
}

interface PositionProps {
  readonly deck: SwipeDeckController<SwipeCard>;
  /**
   * The number of all the cards, including those no longer in `deck`.
   */
  readonly count: number;
}

/**
 * Works out the current card from what is left: with 12 cards and 9 left, 12 - 9 + 1 gives "4/12".
 * With all 12 left it is "1/12".
 */
function Position({ deck, count }: PositionProps) {
  const left = useNotifier(deck, ({ deck }) => deck.length);
  const leftToRight = useLeftToRight();
  // With nothing left there is no current card, and the formula would count one too far: 12 - 0 +
  // 1 gives "13/12".
  if (left === 0) return null;
  return (
    <AppText weight={600} maxFontSizeMultiplier={1.2} style={styles.position}>
      {leftToRight(String(count - left + 1))}
      <AppText color="textSecondary">{leftToRight(`/${count}`)}</AppText>
    </AppText>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  position: { paddingHorizontal: 16 },
  skeleton: { flex: 1, maxHeight: 464, marginTop: 32, marginHorizontal: 8 },
});
