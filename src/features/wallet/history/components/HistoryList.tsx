import { type ReactElement, type ReactNode, useEffect, useState } from "react";
import { translate } from "@/core/localization/translate";
import { useWhileUncovered } from "@/core/navigation/ViewVisibility";
import type { TypeOf } from "@/core/state/ControllerSource";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FilteredList } from "@/ui_kit/lists/FilteredList";
import { FilteredListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import type { PlayerHistory } from "../PlayerHistory";

interface Props<Entry> {
  readonly type: TypeOf<PlayerHistory<Entry, unknown>>;
  /** The filters and totals above the list. They hide while the player scrolls down. */
  readonly top: ReactNode;
  readonly keyOf: (entry: Entry) => string;
  readonly renderEntry: (entry: Entry) => ReactElement;
  readonly emptyTexts: { readonly title: string; readonly text: string };
  /** The button of the empty state. */
  readonly action?: { readonly text: string; readonly onTap: () => void };
  readonly emptyTestID?: string;
}

/** The entries of a history, the latest first, as the backend sorts them. */
export function HistoryList<Entry>(props: Props<Entry>) {
  const { type, top, keyOf, renderEntry, emptyTexts, action } = props;
  const history = useController(type);
  const status = useController(type, (it) => it.status);
  const entries = useController(type, (it) => it.entries);
  const filter = useController(type, (it) => it.filter);
  // Below a game or a payment, each change of the balance would load it, and failures would be told there.
  const [isUncovered, setUncovered] = useState(false);
  useWhileUncovered(() => {
    setUncovered(true);
    return () => setUncovered(false);
  });
  // Waits for the profile, which has the currency of the amounts.
  const isKnown = useController(UserSessionController, (session) => session.isProfileLoaded);
  const isNeeded = isKnown && isUncovered;
  useEffect(() => (isNeeded ? history.watch() : undefined), [history, isNeeded]);
  return (
    <FilteredList
      top={top}
      filter={filter}
      status={isKnown ? status : "loading"}
      items={entries}
      keyOf={keyOf}
      renderItem={({ item }) => renderEntry(item)}
      skeleton={<FilteredListSkeleton count={6} />}
      empty={{
        drawing: "receipt",
        title: translate(emptyTexts.title),
        text: translate(emptyTexts.text),
        action,
        testID: props.emptyTestID,
      }}
      errorTitle={translate("WALLET.BALANCE_HISTORY.ERROR.TITLE")}
      onRefresh={history.load}
    />
  );
}
