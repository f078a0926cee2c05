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
  /** For small cards, several of which are visible at once. */
  readonly cardWidth?: number;
  /** Autoplay interval in ms. */
  readonly pause?: number;
  readonly onChanged?: (index: number) => void;
}

const blank = <SkeletonBlock height="100%" radius={5} />;

/**
 * A horizontal carousel, usually with one card fully visible. It loops if there are more than three
 * cards.
 */
export const Carousel = <Item,>(props: Props<Item>) => (
  // Deferred: a page has several carousels, and much else to render.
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
  // Leaves room for the edge of a second card, if there is one.
  const step = cardWidth === undefined ? seen - (count > 1 ? 2 : 1) * gap : cardWidth + gap;
  // Looping needs copies of some cards. If all cards are visible anyway, a copy would appear beside its
  // original.
  const isRound = count > 3 && count * step > seen;
  const seenCount = cardWidth === undefined ? 1 : Math.ceil(seen / step);
  // One copy before the first card, and enough after the last to fill the screen.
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
    // Cheaper without `CoverableView`, which only copies need: there are many cards.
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
  /** For screen readers, a copy replaces its original while that one is off the screen. */
  const copyAfter = (place: number) =>
    card(place % count, ` after ${place}`, count + place - scroll.index >= seenCount);
  return (
    <View
      {...frame}
      onLayout={({ nativeEvent }) => {
        // While covered by another page, a browser reports a width of 0 and ignores scrolling.
        if (nativeEvent.layout.width === 0) return;
        setSeen(nativeEvent.layout.width);
        scroll.restore();
      }}
      style={{ height }}
    >
      <ScrollView
        {...scroll.list}
        horizontal
        // Phones snap to the interval, browsers to the cards.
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
