import { useState } from "react";
import {
  Animated,
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from "react-native";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { curves } from "./curves";

export interface PressFadeProps extends Omit<PressableProps, "style"> {
  /** Whether the content fades while pressed. */
  readonly dims: boolean;
  /** Background while pressed. */
  readonly highlight?: string;
  readonly style?: StyleProp<ViewStyle>;
}

const fade = { toValue: 0.7, duration: 100, easing: curves.linear, useNativeDriver };
const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

/** A pressable that can fade to 70 %, or change its background, while pressed. */
export function PressFade(props: PressFadeProps) {
  const { dims, highlight, style, onPressIn, onPressOut, ...rest } = props;
  // Created on the first press: lists have hundreds of these, and few are ever pressed.
  const [opacity, setOpacity] = useState<Animated.Value>();
  const [isHighlighted, setHighlighted] = useState(false);

  const press = (event: GestureResponderEvent) => {
    if (highlight) setHighlighted(true);
    if (dims) {
      const value = opacity ?? new Animated.Value(1);
      setOpacity(value);
      Animated.timing(value, fade).start();
    }
    onPressIn?.(event);
  };

  const release = (event: GestureResponderEvent) => {
    setHighlighted(false);
    opacity?.setValue(1);
    onPressOut?.(event);
  };

  return (
    <AnimatedPressable
      {...rest}
      onPressIn={press}
      onPressOut={release}
      style={[style, isHighlighted && { backgroundColor: highlight }, opacity && { opacity }]}
    />
  );
}
