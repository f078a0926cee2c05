import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { AppText } from "./AppText";

type Props = Omit<ComponentProps<typeof AppText>, "color" | "style">;

/** Words that lead somewhere, within a text: not everyone tells them by their colour. */
export const InlineLink = (props: Props) => (
  <AppText role="link" {...props} color="accentLink" style={styles.link} />
);

const styles = StyleSheet.create({ link: { textDecorationLine: "underline" } });
