/*
 * Connects a `FlashList` to the frame around it: the scroll view gets the frame's `offset`, and
 * padding keeps the first rows below the frame's top and leaves the FAB inset free after the last.
 */
import { FlashList, type FlashListProps, type FlashListRef } from "@shopify/flash-list";
import { type Ref, useCallback } from "react";
import type { ScrollViewProps } from "react-native";
import { useCollapsingTop } from "../frames/CollapsingFrame";
import { useFabInset } from "../frames/FabFrame";
import { PullToRefresh } from "../frames/PullToRefresh";
import { ListCell } from "./ListCell";
import { TrackedScroll } from "./TrackedScroll";
import { useInitialRenderProps } from "./useInitialRenderProps";

const startAtTop = { disabled: true };

interface Props<Row> extends FlashListProps<Row> {
  readonly ref?: Ref<FlashListRef<Row>>;
}

/** A list that collapses the top of its `CollapsingFrame`. With `onRefresh` it has pull-to-refresh. */
export function CollapsingList<Row>({ refreshing, onRefresh, ...list }: Props<Row>) {
  const { offset, topHeight } = useCollapsingTop();
  const paddingBottom = useFabInset();
  const initialRenderProps = useInitialRenderProps();
  // Memoised, so the list gets the same function until `offset` changes; a new one per render
  // could remount the scroll view.
  const renderScroll = useCallback(
    (props: ScrollViewProps) => <TrackedScroll {...props} offset={offset} />,
    [offset],
  );
  // Props before `{...list}` are defaults that a caller can override. Those after it win, so a
  // caller's own `contentContainerStyle` has no effect.
  return (
    <FlashList
      CellRendererComponent={ListCell}
      // New rows, as after a change of filter, are shown from the top.
      maintainVisibleContentPosition={startAtTop}
      {...initialRenderProps}
      {...list}
      renderScrollComponent={renderScroll}
      contentContainerStyle={{ paddingTop: topHeight, paddingBottom }}
      refreshControl={
        onRefresh ? (
          <PullToRefresh
            isRefreshing={refreshing === true}
            onRefresh={onRefresh}
            progressViewOffset={topHeight}
          />
        ) : undefined
      }
    />
  );
}
