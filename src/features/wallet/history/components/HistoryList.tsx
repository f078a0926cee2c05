import { type ReactElement, type ReactNode, useEffect, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import type { TypeOf } from "@/core/state/ControllerSource";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CollapsingFrame } from "@/ui_kit/frames/CollapsingFrame";
import { PullToRefresh } from "@/ui_kit/frames/PullToRefresh";
import { CollapsingList } from "@/ui_kit/lists/CollapsingList";
import { FilteredListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import type { PlayerHistory } from "../PlayerHistory";

interface Props<Entry> {
  readonly type: TypeOf<PlayerHistory<Entry, unknown>>;
  /** What the list is filtered by, and what it comes to. It goes away while the player scrolls down. */
  readonly top: ReactNode;
  readonly keyOf: (entry: Entry) => string;
  readonly renderEntry: (entry: Entry) => ReactElement;
  readonly emptyTexts: { readonly title: string; readonly text: string };
  /** Leads from an empty list to something to do. */
  readonly action?: { readonly text: string; readonly onTap: () => void };
}

/** What has happened to the player's money in some time, the latest first as the backend has it. */
export function HistoryList<Entry>(props: Props<Entry>) {
  const { type, top, keyOf, renderEntry, emptyTexts, action } = props;
  const history = useController(type);
  const status = useController(type, (it) => it.status);
  const entries = useController(type, (it) => it.entries);
  const filter = useController(type, (it) => it.filter);
  const [isPulled, setPulled] = useState(false);
  // Until then nobody knows in which currency the amounts are.
  const isKnown = useController(UserSessionController, (session) => session.isProfileLoaded);
  useEffect(() => (isKnown ? history.watch() : undefined), [history, isKnown]);
  useEffect(() => {
    if (status !== "loading") setPulled(false);
  }, [status]);
  const refresh = () => {
    setPulled(true);
    history.load();
  };
  const isEmpty = entries.length === 0;
  const content = (
    <PageContent
      status={isKnown ? status : "loading"}
      isEmpty={isEmpty}
      skeleton={<FilteredListSkeleton count={6} />}
      empty={{
        drawing: "receipt",
        title: translate(emptyTexts.title),
        text: translate(emptyTexts.text),
        action,
      }}
      errorTitle={translate("WALLET.BALANCE_HISTORY.ERROR.TITLE")}
      onRetry={history.load}
    >
      <CollapsingList
        data={entries}
        keyExtractor={keyOf}
        renderItem={({ item }) => renderEntry(item)}
        refreshing={isPulled}
        onRefresh={refresh}
      />
    </PageContent>
  );
  return (
    <CollapsingFrame top={top} pageKey={filter}>
      {isEmpty ? (
        <ScrollView
          contentContainerStyle={styles.empty}
          refreshControl={<PullToRefresh isRefreshing={isPulled} onRefresh={refresh} />}
        >
          {content}
        </ScrollView>
      ) : (
        content
      )}
    </CollapsingFrame>
  );
}

const styles = StyleSheet.create({ empty: { flexGrow: 1 } });
