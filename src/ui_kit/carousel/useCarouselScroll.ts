import { useEffect, useLayoutEffect, useRef, useState } from "react";
import {
  Animated,
  Easing,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
} from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import { freeScroll } from "./freeScroll";
import { mirrorScroll } from "./mirrorScroll";

interface Track {
  /** Of the cards, in their order; and whether the first one follows the last. */
  readonly keys: readonly (string | number)[];
  /** The card that it opens with, where that isn't the first one. */
  readonly startKey?: string | number;
  readonly isRound: boolean;
  /** What is seen, from one card to the next, and all of them together. */
  readonly seen: number;
  readonly step: number;
  readonly whole: number;
  readonly onChanged?: (index: number) => void;
}

const slide = { duration: 800, easing: Easing.bezier(0.4, 0, 0.2, 1), useNativeDriver: false };

/** A list that hasn't moved for so long has come to rest. */
const restTime = 120;

/**
 * Where a carousel stands. In a round one the places at both ends hold copies; what comes to rest at
 * one of them goes on from the card itself.
 */
export function useCarouselScroll(track: Track) {
  const { keys, startKey, isRound, seen, step, whole, onChanged } = track;
  const count = keys.length;
  const first = isRound ? 1 : 0;
  const [start] = useState(() => Math.max(0, keys.indexOf(startKey ?? "")));
  const [index, setIndex] = useState(start);
  const [isSliding, setSliding] = useState(false);
  const isRightToLeft = useIsRightToLeft();
  const list = useRef<ScrollView>(null);
  const place = useRef(first + start);
  const shownKey = useRef(keys[start]);
  const motion = useRef<Animated.CompositeAnimation>(null);
  const rest = useRef<Disposer>(undefined);

  const toX = (distance: number) => mirrorScroll(distance, { seen, whole }, isRightToLeft);
  const show = (next: number) => {
    shownKey.current = keys[next];
    if (next === index) return;
    setIndex(next);
    onChanged?.(next);
  };
  const jumpTo = (next: number) => {
    place.current = next;
    list.current?.scrollTo({ x: toX(next * step), animated: false });
  };

  // Cards come and go around the one in sight. Without that one they begin anew.
  // biome-ignore lint/correctness/useExhaustiveDependencies: nothing else moves it.
  useLayoutEffect(() => {
    const same = Math.max(0, keys.indexOf(shownKey.current ?? ""));
    show(same);
    // Whoever counts them may still be at a card of a former list.
    onChanged?.(same);
    jumpTo(first + same);
  }, [keys.join(), isRound]);
  // On a screen that was turned the same one stays.
  // biome-ignore lint/correctness/useExhaustiveDependencies: nothing else moves it.
  useLayoutEffect(() => jumpTo(place.current), [step]);

  useEffect(
    () => () => {
      rest.current?.();
      motion.current?.stop();
    },
    [],
  );

  const settle = () => {
    if (!isRound) return;
    if (place.current === 0) jumpTo(count);
    else if (place.current > count) jumpTo(first);
  };

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // Under another page a browser puts it back to its start.
    if (nativeEvent.layoutMeasurement.width === 0) return;
    const distance = toX(nativeEvent.contentOffset.x);
    place.current = Math.max(0, Math.min(count - 1 + 2 * first, Math.round(distance / step)));
    show((place.current - first + count) % count);
    rest.current?.();
    rest.current = after(restTime, settle);
  };

  /** Goes to the next card as if by itself, or to the one before. */
  const advance = (way: 1 | -1 = 1) => {
    const from = place.current;
    const next = isRound || from < count - 1 ? from + way : 0;
    const position = new Animated.Value(from * step);
    position.addListener(({ value }) => list.current?.scrollTo({ x: toX(value), animated: false }));
    setSliding(true);
    motion.current = Animated.timing(position, { toValue: next * step, ...slide });
    motion.current.start(() => setSliding(false));
  };

  /** A tap would leave it between two cards. */
  const stop = () => {
    if (!isSliding) return;
    motion.current?.stop();
    jumpTo(place.current);
  };

  return {
    index,
    advance,
    stop,
    /** Shows the card that it stands at. */
    restore: () => jumpTo(place.current),
    list: {
      ref: list,
      contentOffset: { x: toX((first + start) * step), y: 0 },
      onScroll,
      style: isSliding && freeScroll,
    },
  };
}
