/*
 * Shows the selected group's markets as one flat list of rows, under a bar with the tabs and the
 * search. `GameMarkets` supplies the rows, the search text and the selected tab, while only the
 * open state of the search field is kept here. Swipes and taps change `GameMarkets`, whose new
 * rows then come back through `useNotifier`. The scroll position is kept per tab by the hook that
 * also creates the list's ref.
 */
import { type ReactNode, useCallback, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import type { MarketRow } from "@/features/sport/event/toMarketRows";
import { StickyBarList } from "@/ui_kit/lists/StickyBarList";
import { useNotedMoves } from "@/ui_kit/lists/useNotedMoves";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { noTabSwipe, useTabSwipe } from "@/ui_kit/tabs/useTabSwipe";
import { MarketGroupTabs } from "./MarketGroupTabs";
import { MarketHeaderRow } from "./MarketHeaderRow";
import { MarketOutcomes } from "./MarketOutcomes";
import { MarketsSectionHeader } from "./MarketsSectionHeader";
import { PricesMessage } from "./PricesMessage";
import { useTabScrollPosition } from "./useTabScrollPosition";

interface Props {
  readonly page: GameSubscriptionController;
  /** Above the tabs. */
  readonly top: ReactNode;
}

/** A game's markets by group, as a virtualised list. */
export function MarketsList({ page, top }: Props) {
  const { markets } = page;
  const rows = useNotifier(markets, ({ rows }) => rows);
  const query = useNotifier(markets, ({ marketSearchText }) => marketSearchText);
  // `undefined` when no group stands at the selected index, such as when there are no groups.
  const tab = useNotifier(markets, ({ groups, selectedIndex }) => groups[selectedIndex]?.name);
  const isSuspended = useNotifier(markets, ({ isSuspended }) => isSuspended);
  const isBuilding = useNotifier(markets, ({ rules }) => rules.isBuilding);
  // Used only if the markets aren't suspended, as suspension takes precedence in the empty state.
  // While a bet is being built, an empty list is put down to the combination, not to the game.
  const reason = isBuilding ? "NOT_COMBINABLE" : "NO_MARKETS";
  // The feed may take a game away for a moment, and this list with it. The search outlasts that.
  const [isSearchOpen, setSearchOpen] = useState(query !== "");
  // The template turns a missing tab into the string "undefined", as the hook needs a string key.
  const list = useTabScrollPosition<MarketRow>(`${tab}`, query);
  useNotedMoves(list, rows, keyOf);
  const swipe = useTabSwipe(
    useCallback(
      (step) => {
        // `in` tests whether the index exists. With three groups, a swipe from 2 to 3 or from 0 to
        // -1 does nothing. The index and the search text are read at the time of the swipe, so the
        // callback depends on `markets` alone. Swipes are also ignored during a search.
        const next = markets.selectedIndex + step;
        if (markets.marketSearchText === "" && next in markets.groups) markets.selectGroup(next);
      },
      [markets],
    ),
  );
  // Kept stable until `page` changes, so a render of this component doesn't hand the list a new
  // function. The rows subscribe to what else they need themselves.
  const renderItem = useCallback(
    ({ item }: { readonly item: MarketRow }) => {
      if (item.kind === "section") return <MarketsSectionHeader markets={page.markets} />;
      if (item.kind === "header") {
        return <MarketHeaderRow markets={page.markets} market={item.market} />;
      }
      // What remains after the two checks above is an outcomes row, which is why `cells` and
      // `isLast` can be read.
      return <MarketOutcomes page={page} cells={item.cells} isLast={item.isLast} />;
    },
    [page],
  );
  // `noTabSwipe` on the content above the tabs keeps it out of the swipe handling that the outer
  // view sets up. In the empty state, "nothing found" needs both a search text and a tab. Without
  // a tab there was nothing to search, so the reason for the missing prices is shown instead.
  return (
    <View {...swipe} style={styles.list}>
      <StickyBarList
        ref={list}
        // Hidden during a search, to leave the space above the keyboard to the results.
        top={
          <View {...noTabSwipe} style={isSearchOpen && styles.hidden}>
            {top}
          </View>
        }
        bar={
          <MarketGroupTabs
            markets={markets}
            isSearchOpen={isSearchOpen}
            onSearchToggled={setSearchOpen}
          />
        }
        data={rows}
        keyExtractor={keyOf}
        getItemType={typeOf}
        renderItem={renderItem}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={
          <View style={styles.nothing}>
            {query && tab !== undefined ? (
              <NothingFound />
            ) : (
              <PricesMessage reason={isSuspended ? "BETS_SUSPENDED" : reason} />
            )}
          </View>
        }
      />
    </View>
  );
}

const NothingFound = () => (
  <EmptyStateView
    drawing="magnifier"
    title={translate("SEARCH.MARKET.NO_RESULTS")}
    text={translate("SEARCH.MARKET.NO_RESULTS_TEXT")}
  />
);

/**
 * Shared by the list and `useNotedMoves`, so that both identify a row in the same way.
 */
const keyOf = (row: MarketRow) => row.key;

/** `FlashList` recycles rows that scroll off for others of the same type. */
const typeOf = (row: MarketRow) =>
  row.kind === "outcomes" ? `outcomes ${row.cells.length}` : row.kind;

const styles = StyleSheet.create({
  list: { flex: 1 },
  // Hides what is above the tabs, but keeps it mounted, so that its web pages don't reload.
  hidden: { display: "none" },
  nothing: { marginTop: 64 },
});
