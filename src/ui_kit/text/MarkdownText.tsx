/*
 * Shows a Markdown text as a column of paragraphs. `readMarkdown` splits it into paragraphs and
 * these into parts, each with its words and perhaps an address. Parts with an address become links
 * that call `openOutsideLink`, the others become texts nested in the paragraph's own.
 */
import { StyleSheet, View } from "react-native";
import { readMarkdown } from "@/core/formats/readMarkdown";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import type { ColorRole } from "@/core/theme/colorRoles";
import type { TextSize } from "@/core/theme/typography";
import { AppText } from "./AppText";
import { InlineLink } from "./InlineLink";

interface Props {
  readonly text: string;
  readonly size?: TextSize;
  /**
   * Colours the plain words only; it isn't passed to links.
   */
  readonly color?: ColorRole;
}

/** Renders a short Markdown text. Its links open in a browser over the app. */
export const MarkdownText = ({ text, size, color }: Props) => (
  <View style={styles.paragraphs}>
    {readMarkdown(text).map(({ parts, isHeading }, index) => (
      <AppText
        // biome-ignore lint/suspicious/noArrayIndexKey: a text doesn't change.
        key={index}
        role={isHeading ? "heading" : undefined}
        size={size}
        weight={isHeading ? 600 : undefined}
        color={color}
      >
        {parts.map(({ words, isBold, address }, place) => {
          // In a heading every part gets 600, even if it isn't marked as bold.
          const weight = isBold || isHeading ? 600 : undefined;
          // A missing or empty address gives plain words instead of a link.
          return address ? (
            // biome-ignore lint/suspicious/noArrayIndexKey: see above.
            <InlineLink key={place} {...{ size, weight }} onPress={() => openOutsideLink(address)}>
              {words}
            </InlineLink>
          ) : (
            // biome-ignore lint/suspicious/noArrayIndexKey: see above.
            <AppText key={place} {...{ size, weight, color }}>
              {words}
            </AppText>
          );
        })}
      </AppText>
    ))}
  </View>
);

const styles = StyleSheet.create({ paragraphs: { gap: 4 } });
