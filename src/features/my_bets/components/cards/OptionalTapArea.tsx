import type { ComponentProps } from "react";
import { View } from "react-native";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";

type Props = Pick<
  ComponentProps<typeof CustomTapArea>,
  "accessible" | "children" | "onTap" | "role" | "style" | "tabIndex"
>;

/** Without an action it's no button that is switched off, but a plain view. */
export const OptionalTapArea = (props: Props) =>
  props.onTap ? <CustomTapArea {...props} /> : <View style={props.style}>{props.children}</View>;
