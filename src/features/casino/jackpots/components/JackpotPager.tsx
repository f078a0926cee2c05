/*
 * Lays out one page per jackpot in a horizontal ScrollView and leaves the scroll position to
 * useCarouselScroll. With more than one jackpot, a copy of the last page goes before the first and
 * a copy of the first goes after the last, which lets a swipe run past either end. The measured
 * width drives both the page size and the scroll steps, so the two have to change together.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { useCarouselScroll } from "@/ui_kit/carousel/useCarouselScroll";
import { PageIndicator } from "@/ui_kit/tabs/PageIndicator";
import { JackpotCard } from "./JackpotCard";

interface Props {
  readonly ids: readonly string[];
  /** The id of the jackpot to show first. */
  readonly startId?: string;
  readonly onChanged: (index: number) => void;
}

/**
 * The same proportions as the view box of JackpotPicture, so below the maximum height the picture
 * fits the card without being cropped.
 */
const aspectRatio = 374 / 174;
/** Maximum height in points: on wide screens, the rest of the page must stay visible. */
const highest = 240;

/** A carousel of jackpots, each as wide as the screen. It wraps around. */
export function JackpotPager({ ids, startId, onChanged }: Props) {
  const screen = useWindowDimensions();
  // Starts with the window's width so that the first render has a usable size. The layout callback
  // then replaces it with the pager's real width.
  const [width, setWidth] = useState(screen.width);
  const count = ids.length;
  const isRound = count > 1;
  // The total width has to count the two copies: three jackpots at a width of 390 give 5 * 390 =
  // 1950, a single one just 390.
  const scroll = useCarouselScroll({
    keys: ids,
    startKey: startId,
    isRound,
    seen: width,
    step: width,
    whole: (count + (isRound ? 2 : 0)) * width,
    onChanged,
  });
  // The 16 is the page's padding of 8 on both sides. A width of 390 leaves a card of 374 by 174; a
  // width of 800 would give 365, which is cut to 240.
  const height = Math.min(highest, Math.round((width - 16) / aspectRatio));
  // The ids a, b, c become the pages c, a, b, c, a. The suffix keeps the React keys of the copies
  // distinct from the originals, and screen readers get just the current original.
  const card = (id: string | undefined, copy = "") =>
    id !== undefined && (
      <View
        key={id + copy}
        aria-hidden={copy !== "" || id !== ids[scroll.index]}
        style={[styles.page, { width, height }]}
      >
        <JackpotCard id={id} />
      </View>
    );
  return (
    <>
      <View
        onLayout={({ nativeEvent }) => {
          // While another page covers this one, a browser reports a width of 0.
          if (nativeEvent.layout.width === 0) return;
          setWidth(nativeEvent.layout.width);
          scroll.restore();
        }}
        style={styles.pager}
      >
        <ScrollView
          {...scroll.list}
          horizontal
          keyboardShouldPersistTaps="handled"
          pagingEnabled
          scrollEventThrottle={16}
          showsHorizontalScrollIndicator={false}
        >
          {isRound && card(ids.at(-1), " before")}
          {ids.map((id) => card(id))}
          {isRound && card(ids[0], " after")}
        </ScrollView>
      </View>
      {isRound && (
        <PageIndicator
          isRound
          count={count}
          index={scroll.index}
          testIDs={{
            previous: "CollapsibleJackPotCard_AppIcons.left",
            next: "CollapsibleJackPotCard_AppIcons.right",
          }}
          onChanged={(next) => scroll.advance(next > scroll.index ? 1 : -1)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  pager: { paddingTop: 8 },
  page: { paddingHorizontal: 8 },
});
