import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { runningPlatform } from "@/core/platform/runningPlatform";
import { linkKeys } from "../buttons/linkKeys";
import { AppText } from "./AppText";

type Props = Omit<ComponentProps<typeof AppText>, "color" | "style">;

/**
 * An invisible character, added after each link on iPhones. If a text consists of nothing but a link,
 * VoiceOver takes both for one element, and after scrolling taps its former position.
 */
const wordJoiner = "\u2060";

/** A link within a text. Underlined, since not everyone can tell it by its colour. */
export const InlineLink = (props: Props) => (
  <>
    <AppText role="link" {...linkKeys} {...props} color="accentLink" style={styles.link} />
    {runningPlatform === "ios" && wordJoiner}
  </>
);

const styles = StyleSheet.create({ link: { textDecorationLine: "underline" } });
