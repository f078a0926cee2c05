import { type ReactNode, useEffect, useRef, useState } from "react";
import { Animated } from "react-native";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { curves } from "./curves";

interface Props<Item> {
  readonly items: readonly Item[];
  /** Duration of the enter animation in ms. */
  readonly arrival?: number;
  /** `presence` runs from 0 to 1 while the item arrives, and back while it leaves. */
  readonly children: (item: Item, presence: Animated.Value, isLeaving: boolean) => ReactNode;
}

/** Animates items in and out: each stays mounted until its exit animation has ended. */
export function Presence<Item extends object>({ items, arrival = 300, children }: Props<Item>) {
  const [shown, setShown] = useState<readonly { readonly item: Item; readonly id: number }[]>([]);
  const lastId = useRef(0);
  const arrived = items.filter((item) => !shown.some((entry) => entry.item === item));
  if (arrived.length > 0) {
    setShown([...shown, ...arrived.map((item) => ({ item, id: ++lastId.current }))]);
  }
  return shown.map(({ item, id }) => (
    <Passage
      key={id}
      isHere={items.includes(item)}
      arrival={arrival}
      onGone={() => setShown((now) => now.filter((entry) => entry.id !== id))}
    >
      {(presence, isLeaving) => children(item, presence, isLeaving)}
    </Passage>
  ));
}

interface PassageProps {
  readonly isHere: boolean;
  readonly arrival: number;
  readonly onGone: () => void;
  readonly children: (presence: Animated.Value, isLeaving: boolean) => ReactNode;
}

function Passage({ isHere, arrival, onGone, children }: PassageProps) {
  const [presence] = useState(() => new Animated.Value(0));
  const isReduced = useReducedMotion();

  // biome-ignore lint/correctness/useExhaustiveDependencies: it moves when it comes and when it goes.
  useEffect(() => {
    const usual = isHere ? arrival : 200;
    const motion = Animated.timing(presence, {
      toValue: isHere ? 1 : 0,
      duration: isReduced ? 150 : usual,
      easing: isHere ? curves.arrive : curves.leave,
      useNativeDriver,
    });
    motion.start(({ finished }) => finished && !isHere && onGone());
    return () => motion.stop();
  }, [presence, isHere]);

  return children(presence, !isHere);
}
