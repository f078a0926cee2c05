import { type StyleProp, Text, type TextProps, type TextStyle } from "react-native";
import type { ColorRole } from "@/core/theme/colorRoles";
import type { FontWeight, TextSize } from "@/core/theme/typography";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { textLook } from "./textLook";

interface Props extends Omit<TextProps, "style"> {
  readonly size?: TextSize;
  readonly weight?: FontWeight;
  readonly color?: ColorRole;
  readonly style?: StyleProp<TextStyle>;
}

/** The text component of the whole app, with a size from `textSizes` and a colour by role. */
export function AppText({ size = "body", weight, color = "textPrimary", style, ...rest }: Props) {
  const colors = useAppTheme();
  return <Text {...rest} style={[textLook(size, weight, colors[color]), style]} />;
}
