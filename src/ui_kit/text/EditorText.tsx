import { StyleSheet, View } from "react-native";
import { htmlParagraphs } from "@/core/formats/htmlParagraphs";
import { translate } from "@/core/localization/translate";
import { LinkedText } from "./LinkedText";

interface Props {
  /** Of a text that the site's editors may have written anew, as HTML. */
  readonly textKey: string;
  /** Gets the address as the text has it. */
  readonly onLink: (address: string) => void;
}

/** Paragraphs, lists and headings with links in them. */
export const EditorText = ({ textKey, onLink }: Props) => (
  <View style={styles.paragraphs}>
    {htmlParagraphs(translate(textKey, undefined, false)).map(({ text, isHeading }, index) => (
      <LinkedText
        // biome-ignore lint/suspicious/noArrayIndexKey: a text doesn't change.
        key={index}
        text={text}
        role={isHeading ? "heading" : undefined}
        size={isHeading ? "title" : undefined}
        weight={isHeading ? 600 : undefined}
        color={isHeading ? "textPrimary" : "textSecondary"}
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
