import { useEffect, useState } from "react";
import { Animated, StyleSheet, View, type ViewProps } from "react-native";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { after } from "@/core/time/timers";
import { curves } from "../motion/curves";
import { createThemeStyles } from "../text/createThemeStyles";

/** The direction of a price change: up 1, down -1, else 0. */
export type PriceMove = 1 | -1 | 0;

interface Props {
  readonly eventId: number;
  readonly price: string;
  readonly move: PriceMove;
  readonly isLarge?: boolean;
}

/**
 * An arrow that shows for 5 s that a price has changed: upwards in the upper end corner, downwards in
 * the lower one. `move` is reset by the next push, so the arrow keeps its own state.
 */
export function PriceArrow({ eventId, price, move, isLarge = false }: Props) {
  const [last, setLast] = useState({ eventId, price, move, arrow: move, count: 0 });
  if (last.eventId !== eventId || last.price !== price || last.move !== move) {
    const former = last.eventId === eventId ? last.arrow : 0;
    setLast({ eventId, price, move, arrow: move || former, count: last.count + (move ? 1 : 0) });
  }
  if (!last.arrow) return null;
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

/**
 * In a busy list, most arrows are replaced before they fade, so the animation is only created when one
 * does.
 */
function Arrow({ isUp, isLarge, onGone }: ArrowProps) {
  const colors = useAppTheme();
  const [isFading, setFading] = useState(false);
  useEffect(() => after(stay, () => setFading(true)), []);
  const way = isUp ? "up" : "down";
  const look = [
    styles.arrow,
    isLarge && styles.large,
    themeStyles(colors)[isLarge ? (`${way}Large` as const) : way],
  ];
  const testID = `PriceArrow_${way}`;
  if (isFading) return <FadingView testID={testID} style={look} onGone={onGone} />;
  return <View testID={testID} style={look} />;
}

interface FadingProps extends ViewProps {
  readonly onGone: () => void;
}

function FadingView({ onGone, style, ...rest }: FadingProps) {
  const [opacity] = useState(() => new Animated.Value(1));

  // biome-ignore lint/correctness/useExhaustiveDependencies: each arrow fades once.
  useEffect(() => {
    const fade = Animated.timing(opacity, fading);
    fade.start(({ finished }) => finished && onGone());
    return () => fade.stop();
  }, [opacity]);

  return <Animated.View {...rest} style={[style, { opacity }]} />;
}

const themeStyles = createThemeStyles(({ positiveIcon, errorIcon }) => ({
  up: { top: 3, borderBottomWidth: 6, borderBottomColor: positiveIcon },
  upLarge: { top: 6, borderBottomWidth: 7.5, borderBottomColor: positiveIcon },
  down: { bottom: 3, borderTopWidth: 6, borderTopColor: errorIcon },
  downLarge: { bottom: 6, borderTopWidth: 7.5, borderTopColor: errorIcon },
}));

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
