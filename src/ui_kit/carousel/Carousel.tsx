import { type ReactNode, useState } from "react";
import { ScrollView, useWindowDimensions, View } from "react-native";
import { CoverableView } from "../frames/CoverableView";
import { useCarouselScroll } from "./useCarouselScroll";
import { useSelfAdvance } from "./useSelfAdvance";

interface Props<Item> {
  readonly items: readonly Item[];
  readonly keyOf: (item: Item) => string | number;
  readonly renderItem: (item: Item) => ReactNode;
  readonly height: number;
  /** Milliseconds after which the next card comes by itself. */
  readonly pause?: number;
  readonly onChanged?: (index: number) => void;
}

/** Before each card, and as much of the next one peeks. */
const gap = 8;

/** Cards side by side, of which one is seen whole. From four on, the first one follows the last. */
export function Carousel<Item>(props: Props<Item>) {
  const { items, keyOf, renderItem, height, pause, onChanged } = props;
  const count = items.length;
  const keys = items.map(keyOf);
  const isRound = count > 3;
  const screen = useWindowDimensions();
  const [seen, setSeen] = useState(screen.width);
  const step = seen - 2 * gap;
  const copies = isRound ? 2 : 0;
  const whole = (count + copies) * step + gap;
  const scroll = useCarouselScroll({ keys, isRound, seen, step, whole, onChanged });
  const frame = useSelfAdvance(count > 1 ? pause : undefined, scroll.advance, scroll.stop);

  const card = (item: Item, index: number, copy = "") => {
    const distance = Math.abs(index - scroll.index);
    const isNear = Math.min(distance, isRound ? count - distance : distance) < 2;
    return (
      <CoverableView
        key={`${keyOf(item)}${copy}`}
        isCovered={copy !== ""}
        style={{ width: step, height, paddingStart: gap }}
      >
        {isNear && renderItem(item)}
      </CoverableView>
    );
  };
  const [first] = items;
  const last = items.at(-1);
  return (
    <View
      {...frame}
      onLayout={({ nativeEvent }) => {
        // Under another page a browser gives it no width, and lets nothing scroll.
        if (nativeEvent.layout.width === 0) return;
        setSeen(nativeEvent.layout.width);
        scroll.restore();
      }}
      style={{ height }}
    >
      <ScrollView
        {...scroll.list}
        horizontal
        // Phones go by the interval, browsers by the cards.
        snapToInterval={step}
        pagingEnabled
        disableIntervalMomentum
        decelerationRate="fast"
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={{ paddingEnd: gap }}
      >
        {isRound && last !== undefined && card(last, count - 1, " before")}
        {items.map((item, index) => card(item, index))}
        {isRound && first !== undefined && card(first, 0, " after")}
      </ScrollView>
    </View>
  );
}
