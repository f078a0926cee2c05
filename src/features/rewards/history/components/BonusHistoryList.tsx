/*
 * Shows the player's bonus movements under their filters, with a skeleton, an empty state and an
 * error title for the other cases. Entries, status and filter are each read from the same history,
 * which also supplies the reload for focus and for a pull to refresh. Keys join four values of an
 * entry, because its document number alone isn't unique.
 */
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { FilteredList } from "@/ui_kit/lists/FilteredList";
import { FilteredListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { BonusesController } from "../../BonusesController";
import { useReloadOnFocus } from "../../bonuses/components/useReloadOnFocus";
import type { BonusHistoryEntry } from "../BonusHistoryEntry";
import { BonusHistoryCard } from "./BonusHistoryCard";
import { BonusHistoryFilters } from "./BonusHistoryFilters";

/** The movements of the player's bonus money, the latest first, as the backend sorts them. */
export function BonusHistoryList() {
  const { history } = useController(BonusesController);
  const entries = useController(BonusesController, (it) => it.history.entries);
  const status = useController(BonusesController, (it) => it.history.status);
  const filter = useController(BonusesController, (it) => it.history.filter);
  // `load` is handed over here and to `onRefresh` without its object, so it has to work when it's
  // called on its own.
  useReloadOnFocus(history.load);
  return (
    <FilteredList
      top={<BonusHistoryFilters />}
      filter={filter}
      status={status}
      items={entries}
      keyOf={keyOf}
      renderItem={renderItem}
      skeleton={<FilteredListSkeleton count={6} />}
      empty={{
        drawing: "receipt",
        title: translate("BONUSES.EMPTY_HISTORY_PAGE.TITLE"),
        text: translate("BONUSES.EMPTY_HISTORY_PAGE.SUBTITLE"),
        testID: "EmptyHistoryPage",
      }}
      errorTitle={translate("BONUSES.HISTORY.ERROR")}
      onRefresh={history.load}
    />
  );
}

// Several entries can have the same `documentId`.
const keyOf = ({ documentId, transactionId, created, balance }: BonusHistoryEntry) =>
  [documentId, transactionId, created, balance].join();

/**
 * Defined outside the component, so the list gets the same function at each render.
 * `BonusHistoryCard` is memoized and skips entries that are still the same object.
 */
const renderItem = ({ item }: { readonly item: BonusHistoryEntry }) => (
  <BonusHistoryCard entry={item} />
);
