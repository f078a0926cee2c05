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
import { useMoveNote } from "../buttons/useMoveNote";
import { freeScroll } from "./freeScroll";
import { mirrorScroll } from "./mirrorScroll";

interface Track {
  /** Keys of the cards, in order. */
  readonly keys: readonly (string | number)[];
  /** The card to begin with; the first one if `undefined`. */
  readonly startKey?: string | number;
  readonly isRound: boolean;
  /** Widths: of the visible part, of one step between cards, and of the whole content. */
  readonly seen: number;
  readonly step: number;
  readonly whole: number;
  readonly onChanged?: (index: number) => void;
}

const slide = { duration: 800, easing: Easing.bezier(0.4, 0, 0.2, 1), useNativeDriver: false };

/** In ms. Without a scroll event for this long, the list has stopped. */
const restTime = 120;

/**
 * The scroll position of a carousel. A looping one has copies of cards at both ends: when it stops at a
 * copy, it jumps to the original.
 */
export function useCarouselScroll(track: Track) {
  const { keys, startKey, isRound, seen, step, whole, onChanged } = track;
  const count = keys.length;
  const first = isRound ? 1 : 0;
  const [start] = useState(() => Math.max(0, keys.indexOf(startKey ?? "")));
  const [index, setIndex] = useState(start);
  const [isSliding, setSliding] = useState(false);
  const isRightToLeft = useIsRightToLeft();
  const noteMove = useMoveNote();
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

  // When the cards change, the visible one stays. If it's gone, the carousel returns to the first.
  // biome-ignore lint/correctness/useExhaustiveDependencies: nothing else moves it.
  useLayoutEffect(() => {
    const same = Math.max(0, keys.indexOf(shownKey.current ?? ""));
    if (keys[same] !== shownKey.current) noteMove();
    show(same);
    // Reported even if unchanged: the parent may still show an index of the former cards.
    onChanged?.(same);
    jumpTo(first + same);
  }, [keys.join(), isRound]);
  // After a rotation of the screen, the same card stays visible.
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
    // While covered by another page, a browser scrolls the list back to its start.
    if (nativeEvent.layoutMeasurement.width === 0) return;
    const distance = toX(nativeEvent.contentOffset.x);
    place.current = Math.max(0, Math.min(count - 1 + 2 * first, Math.round(distance / step)));
    show((place.current - first + count) % count);
    rest.current?.();
    rest.current = after(restTime, settle);
  };

  /** Animates to the next card, or to the one before. */
  const advance = (way: 1 | -1 = 1) => {
    const from = place.current;
    const next = isRound || from < count - 1 ? from + way : 0;
    const position = new Animated.Value(from * step);
    position.addListener(({ value }) => list.current?.scrollTo({ x: toX(value), animated: false }));
    setSliding(true);
    motion.current = Animated.timing(position, { toValue: next * step, ...slide });
    motion.current.start(() => setSliding(false));
  };

  /** Ends the animation at its card. Otherwise a tap would stop it between two cards. */
  const stop = () => {
    if (!isSliding) return;
    motion.current?.stop();
    jumpTo(place.current);
  };

  return {
    index,
    advance,
    stop,
    /** Scrolls back to the current card. */
    restore: () => jumpTo(place.current),
    list: {
      ref: list,
      contentOffset: { x: toX((first + start) * step), y: 0 },
      onScroll,
      style: isSliding && freeScroll,
    },
  };
}
