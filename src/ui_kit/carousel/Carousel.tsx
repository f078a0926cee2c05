import { type ReactNode, useState } from "react";
import { ScrollView, useWindowDimensions, View } from "react-native";
import { CoverableView } from "../frames/CoverableView";
import { DeferredMount } from "../lists/DeferredMount";
import { SkeletonBlock } from "../states/SkeletonBlock";
import { CarouselSkeleton, cardGap as gap } from "./CarouselSkeleton";
import { useAutoplay } from "./useAutoplay";
import { useCarouselScroll } from "./useCarouselScroll";

interface Props<Item> {
  readonly items: readonly Item[];
  readonly keyOf: (item: Item) => string | number;
  readonly renderItem: (item: Item) => ReactNode;
  readonly height: number;
  /** For small cards, of which several are seen at once. */
  readonly cardWidth?: number;
  /** Milliseconds after which the next card comes by itself. */
  readonly pause?: number;
  readonly onChanged?: (index: number) => void;
}

const blank = <SkeletonBlock height="100%" radius={5} />;

/** Cards side by side; usually one is seen whole. From four on, the first one follows the last. */
export const Carousel = <Item,>(props: Props<Item>) => (
  // By itself: pages have several, and more around them.
  <DeferredMount
    isUrgent
    fallback={
      <CarouselSkeleton
        height={props.height}
        cardWidth={props.cardWidth}
        count={props.items.length}
      />
    }
  >
    <Cards {...props} />
  </DeferredMount>
);

function Cards<Item>(props: Props<Item>) {
  const { items, keyOf, renderItem, height, cardWidth, pause, onChanged } = props;
  const count = items.length;
  const keys = items.map(keyOf);
  const screen = useWindowDimensions();
  const [seen, setSeen] = useState(screen.width);
  // Beside a single card, none peeks.
  const step = cardWidth === undefined ? seen - (count > 1 ? 2 : 1) * gap : cardWidth + gap;
  // Where all are in sight, a copy would be seen beside its card.
  const isRound = count > 3 && count * step > seen;
  const seenCount = cardWidth === undefined ? 1 : Math.ceil(seen / step);
  // One before the first card, and a screen full after the last.
  const copies = isRound ? 1 + seenCount : 0;
  const whole = (count + copies) * step + gap;
  const scroll = useCarouselScroll({ keys, isRound, seen, step, whole, onChanged });
  const frame = useAutoplay(whole > seen ? pause : undefined, scroll.advance, scroll.stop);

  const card = (index: number, copy = "", isCovered = false) => {
    const item = items[index];
    if (item === undefined) return undefined;
    const distance = index - scroll.index;
    const ahead = isRound ? ((distance + count + 1) % count) - 1 : distance;
    const isNear = ahead >= -1 && ahead <= seenCount;
    const isVisible = copy === "" && ahead >= 0 && ahead < seenCount;
    const key = `${keyOf(item)}${copy}`;
    const style = { width: step, height, paddingStart: gap };
    const content = isNear && (
      <DeferredMount isUrgent={isVisible} fallback={isVisible && blank}>
        {renderItem(item)}
      </DeferredMount>
    );
    // Only copies are ever covered, and cards are many.
    return copy === "" ? (
      <View key={key} style={style}>
        {content}
      </View>
    ) : (
      <CoverableView key={key} isCovered={isCovered} style={style}>
        {content}
      </CoverableView>
    );
  };
  /** Copies that stay in sight stand for their cards, which don't. */
  const copyAfter = (place: number) =>
    card(place % count, ` after ${place}`, count + place - scroll.index >= seenCount);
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
        disableIntervalMomentum={cardWidth === undefined}
        decelerationRate="fast"
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={{ paddingEnd: gap }}
      >
        {isRound && card(count - 1, " before", true)}
        {items.map((_, index) => card(index))}
        {isRound && Array.from({ length: seenCount }, (_, place) => copyAfter(place))}
      </ScrollView>
    </View>
  );
}
