import { StyleSheet, View } from "react-native";
import { htmlParagraphs } from "@/core/formats/htmlParagraphs";
import type { ColorRole } from "@/core/theme/colorRoles";
import { LinkedText } from "./LinkedText";

interface Props {
  readonly html: string;
  /** Gets the link's address, unchanged. */
  readonly onLink: (address: string) => void;
  /** For everything but headings. */
  readonly color?: ColorRole;
}

/** Renders simple HTML as native text: paragraphs, lists, headings and links. */
export const HtmlText = ({ html, onLink, color = "textSecondary" }: Props) => (
  <View style={styles.paragraphs}>
    {htmlParagraphs(html).map(({ text, isHeading }, index) => (
      <LinkedText
        // biome-ignore lint/suspicious/noArrayIndexKey: a text doesn't change.
        key={index}
        text={text}
        role={isHeading ? "heading" : undefined}
        size={isHeading ? "title" : undefined}
        weight={isHeading ? 600 : undefined}
        color={isHeading ? "textPrimary" : color}
        style={isHeading && index > 0 && styles.heading}
        onLink={onLink}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  paragraphs: { gap: 8, paddingHorizontal: 8 },
  heading: { paddingTop: 8 },
});
