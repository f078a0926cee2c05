import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { runningPlatform } from "@/core/platform/runningPlatform";
import { linkKeys } from "../buttons/linkKeys";
import { AppText } from "./AppText";

type Props = Omit<ComponentProps<typeof AppText>, "color" | "style">;

/**
 * Can't be seen or heard. Without anything beside it, a link would be the whole text for VoiceOver, which
 * presses a text where it first stood, however far it was scrolled since.
 */
const wordJoiner = "\u2060";

/** Words that lead somewhere, within a text: not everyone tells them by their colour. */
export const InlineLink = (props: Props) => (
  <>
    <AppText role="link" {...linkKeys} {...props} color="accentLink" style={styles.link} />
    {runningPlatform === "ios" && wordJoiner}
  </>
);

const styles = StyleSheet.create({ link: { textDecorationLine: "underline" } });
