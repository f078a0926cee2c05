/*
 * Shows a small triangle for about five seconds after a price has moved. `PriceArrow` compares its
 * props with those it saw last and decides which arrow stands; `Arrow` draws it, waits, fades out
 * and reports back. A counter serves as the key between them, so each new move mounts a fresh
 * arrow with its own timer.
 */
import { useEffect, useState } from "react";
import { Animated, StyleSheet } from "react-native";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { after } from "@/core/time/timers";
import { curves } from "./motion/curves";

/** Where a price went: up 1, down -1, else 0. */
export type PriceMove = 1 | -1 | 0;

interface Props {
  readonly eventId: number;
  readonly price: string;
  readonly move: PriceMove;
  readonly isLarge?: boolean;
}

/**
 * Tells for a while that a price has moved: up in the upper end corner, down in the lower one.
 * Prices forget their move with the next push, so the arrow remembers it by itself.
 */
export function PriceArrow({ eventId, price, move, isLarge = false }: Props) {
  const [last, setLast] = useState({ eventId, price, move, arrow: move, count: 0 });
  // Set during rendering, so React renders again before it shows the old state. When 1.80 becomes
  // 1.90 with move 1, the arrow is 1 and the count goes up by one. A following push of 1.90 with
  // move 0 keeps both, so the timer runs on. Another event starts without the former arrow.
  if (last.eventId !== eventId || last.price !== price || last.move !== move) {
    const former = last.eventId === eventId ? last.arrow : 0;
    setLast({ eventId, price, move, arrow: move || former, count: last.count + (move ? 1 : 0) });
  }
  if (!last.arrow) return null;
  // The count guards a newer arrow against the end of an older one. `move` stays as it was, or the
  // same props would bring the arrow back.
  const remove = () => setLast((now) => (now.count === last.count ? { ...now, arrow: 0 } : now));
  return <Arrow key={last.count} isUp={last.arrow > 0} isLarge={isLarge} onGone={remove} />;
}

interface ArrowProps {
  readonly isUp: boolean;
  readonly isLarge: boolean;
  readonly onGone: () => void;
}

const stay = 5000;
const fading = { toValue: 0, duration: 300, easing: curves.linear, useNativeDriver };

function Arrow({ isUp, isLarge, onGone }: ArrowProps) {
  const colors = useAppTheme();
  const [opacity] = useState(() => new Animated.Value(1));

  // biome-ignore lint/correctness/useExhaustiveDependencies: each arrow fades once.
  useEffect(() => {
    const fade = Animated.timing(opacity, fading);
    // A stopped fade ends with `finished` false, so an arrow that is unmounted early doesn't
    // report that it's gone.
    const end = after(stay, () => fade.start(({ finished }) => finished && onGone()));
    return () => {
      end();
      fade.stop();
    };
  }, [opacity]);

  return (
    <Animated.View
      testID={isUp ? "PriceArrow_up" : "PriceArrow_down"}
      style={[
        styles.arrow,
        isLarge && styles.large,
        isUp
          ? { borderBottomWidth: isLarge ? 7.5 : 6, borderBottomColor: colors.positiveIcon }
          : { borderTopWidth: isLarge ? 7.5 : 6, borderTopColor: colors.errorIcon },
        isUp ? { top: isLarge ? 6 : 3 } : { bottom: isLarge ? 6 : 3 },
        { opacity },
      ]}
    />
  );
}

/**
 * The box has no size: its transparent side borders cut the one coloured border into a triangle, 8
 * wide and 6 high, or 10 by 7.5 if large.
 */
const styles = StyleSheet.create({
  arrow: {
    position: "absolute",
    end: 3,
    width: 0,
    height: 0,
    pointerEvents: "none",
    borderStartWidth: 4,
    borderEndWidth: 4,
    borderColor: "transparent",
  },
  large: { end: 6, borderStartWidth: 5, borderEndWidth: 5 },
});
