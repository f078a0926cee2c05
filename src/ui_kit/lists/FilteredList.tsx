import { type ComponentProps, type ReactElement, type ReactNode, useEffect, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { CollapsingFrame } from "../frames/CollapsingFrame";
import { PullToRefresh } from "../frames/PullToRefresh";
import type { EmptyStateView } from "../states/EmptyStateView";
import { PageContent } from "../states/PageContent";
import { CollapsingList } from "./CollapsingList";
import { useScrollToNewItem } from "./useScrollToNewItem";

interface Props<Item> {
  /** The filters above the list. They collapse on scrolling down. */
  readonly top: ReactNode;
  /** The current filter. When it changes, the list scrolls to its top. */
  readonly filter: unknown;
  readonly status: LoadStatus;
  readonly items: readonly Item[];
  /** Scrolls to the top when a new item arrives there. */
  readonly leadsToNew?: boolean;
  readonly keyOf: (item: Item) => string;
  /** Must be a stable function, or all rows re-render. */
  readonly renderItem: (row: { readonly item: Item }) => ReactElement;
  readonly skeleton: ReactNode;
  readonly empty: ComponentProps<typeof EmptyStateView>;
  readonly errorTitle: string;
  /** The reason, if the backend gave one. */
  readonly errorText?: string;
  readonly errorTestID?: string;
  readonly retryTestID?: string;
  readonly onRefresh: () => void;
}

/** A long list with its filters and pull-to-refresh, which also works while it's empty. */
export function FilteredList<Item>({ top, filter, ...list }: Props<Item>) {
  return (
    <CollapsingFrame top={top} pageKey={filter}>
      <PulledList {...list} />
    </CollapsingFrame>
  );
}

function PulledList<Item>(props: Omit<Props<Item>, "top" | "filter">) {
  const { status, items, keyOf, renderItem, skeleton, empty, errorTitle, errorText } = props;
  // The list may also refresh in the background: only show the spinner after a pull.
  const [isPulled, setPulled] = useState(false);
  const isRefreshing = isPulled && status === "loading";
  const hasItems = items.length > 0;
  const list = useScrollToNewItem(items, props.leadsToNew);
  useEffect(() => {
    if (!isPulled || status === "loading") return;
    setPulled(false);
    if (status !== "error" || !hasItems) return;
    // The old items stay. Without a message, players would take them for current.
    showToast(errorText || translate("LOADING.ERROR_TEXT"), { type: "error", title: errorTitle });
  }, [isPulled, status, hasItems, errorText, errorTitle]);
  const refresh = () => {
    props.onRefresh();
    setPulled(true);
  };
  const content = (
    <PageContent
      status={status}
      isEmpty={!hasItems}
      skeleton={skeleton}
      empty={empty}
      errorTitle={errorTitle}
      errorText={errorText}
      errorTestID={props.errorTestID}
      retryTestID={props.retryTestID}
      onRetry={refresh}
    >
      <CollapsingList
        ref={list}
        data={items}
        keyExtractor={keyOf}
        renderItem={renderItem}
        refreshing={isRefreshing}
        onRefresh={refresh}
      />
    </PageContent>
  );
  if (hasItems) return content;
  return (
    <ScrollView
      contentContainerStyle={styles.empty}
      refreshControl={<PullToRefresh isRefreshing={isRefreshing} onRefresh={refresh} />}
    >
      {content}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ empty: { flexGrow: 1 } });
