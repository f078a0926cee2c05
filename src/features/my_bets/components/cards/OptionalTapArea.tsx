import type { ComponentProps } from "react";
import { View } from "react-native";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";

type Props = Pick<
  ComponentProps<typeof CustomTapArea>,
  "accessible" | "children" | "onTap" | "role" | "style" | "tabIndex"
>;

/** Without `onTap` it's a plain view, not a disabled button. */
export const OptionalTapArea = (props: Props) =>
  props.onTap ? <CustomTapArea {...props} /> : <View style={props.style}>{props.children}</View>;
