import { FlashList } from "@shopify/flash-list";
import { type ScrollViewProps, View, type ViewStyle } from "react-native";
import { useFabInset } from "../frames/FabFrame";
import { ListCell } from "./ListCell";
import type { StickyBarListProps } from "./StickyBarListProps";
import { ThrottledScrollView } from "./ThrottledScrollView";

/** A list below a top that scrolls away and a bar that stays. */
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

// The browser's own way, which React Native's types don't know. At fractions of a pixel rows would
// show above it, hence the overlap.
const sticky = { position: "sticky", top: -1, zIndex: 1 } as unknown as ViewStyle;
/** The bar sticks to the whole list, not just to its header. */
const unboxed: ViewStyle = { display: "contents" };
