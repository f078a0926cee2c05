import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly text: string;
  /** Usually a link that answers the question in `text`. */
  readonly children: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
}

/** A question below a form, such as "No account yet?", with a link. */
export const PromptLine = ({ text, children, style }: Props) => (
  <View style={[styles.line, style]}>
    <AppText color="textSecondary">{text}</AppText>
    {children}
  </View>
);

const styles = StyleSheet.create({
  line: {
    minHeight: 44,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    // Centres the content vertically: with `flexWrap`, it would stay at the top.
    alignContent: "center",
    justifyContent: "center",
    columnGap: 6,
  },
});
