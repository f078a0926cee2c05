import { FlashList } from "@shopify/flash-list";
import { type ScrollViewProps, View, type ViewStyle } from "react-native";
import { useFabInset } from "../frames/FabFrame";
import { ListCell } from "./ListCell";
import type { StickyBarListProps } from "./StickyBarListProps";
import { ThrottledScrollView } from "./ThrottledScrollView";

/** A list with a top that scrolls away, and a sticky bar below that. */
export function StickyBarList<Row>({ top, bar, ...list }: StickyBarListProps<Row>) {
  const paddingBottom = useFabInset();
  return (
    <FlashList
      contentContainerStyle={{ paddingBottom }}
      {...list}
      CellRendererComponent={ListCell}
      renderScrollComponent={renderScroll}
      ListHeaderComponent={
        <>
          {top}
          <View style={sticky}>{bar}</View>
        </>
      }
      ListHeaderComponentStyle={unboxed}
    />
  );
}

const renderScroll = (props: ScrollViewProps) => <ThrottledScrollView {...props} />;

// CSS's sticky position, which React Native's types lack. It overlaps by a point: at fractions of a
// pixel, rows would show above the bar.
const sticky = { position: "sticky", top: -1, zIndex: 1 } as unknown as ViewStyle;
/**
 * Removes the box of the list's header: otherwise the bar would only stick within that, not within the
 * whole list.
 */
const unboxed: ViewStyle = { display: "contents" };
