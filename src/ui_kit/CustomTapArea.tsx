import type { ReactNode } from "react";
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from "react-native";

interface Props extends Omit<PressableProps, "style" | "children" | "onPress"> {
  /** What screen readers say; not needed where the content is a plain text. */
  readonly label?: string;
  readonly onTap?: () => void;
  readonly style?: StyleProp<ViewStyle>;
  readonly children: ReactNode;
}

/** Everything that can be pressed: it fades to 70 % while the finger is down. */
export function CustomTapArea({ label, onTap, style, children, disabled, ...rest }: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      {...rest}
      accessibilityLabel={label}
      disabled={disabled || !onTap}
      onPress={onTap}
      style={({ pressed }) => [style, pressed && { opacity: 0.7 }]}
    >
      {children}
    </Pressable>
  );
}
