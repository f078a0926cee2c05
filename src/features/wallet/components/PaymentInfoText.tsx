import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { handleAppLink } from "@/core/links/handleAppLink";
import { translate } from "@/core/localization/translate";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { RotatingChevron } from "@/ui_kit/rows/RotatingChevron";
import { AppText } from "@/ui_kit/text/AppText";
import { LinkedText } from "@/ui_kit/text/LinkedText";
import { type InfoPart, readInfoText } from "../payments/readInfoText";

interface Props {
  /** A key, or the text itself. */
  readonly textKey: string;
}

/**
 * Matches text keys, which aren't shown if their text is missing. Most end in the method's name, which
 * may contain any character.
 */
const textKeys = /^(deposit|withdraw)_info_|^[A-Z\d_]+(\.[A-Z\d_]+)+$/;

/** The text from the CMS about a payment method; nothing if there's none. */
export function PaymentInfoText({ textKey }: Props) {
  const html = translate(textKey, undefined, false);
  const isMissing = html === textKey && textKeys.test(html);
  return html === "" || isMissing ? null : (
    <Parts parts={readInfoText(html)} testID="PaymentHtmlParserWidget_Html" />
  );
}

interface PartsProps {
  readonly parts: readonly InfoPart[];
  readonly testID?: string;
}

const Parts = ({ parts, testID }: PartsProps) => (
  <View style={styles.parts} testID={testID}>
    {parts.map((part, index) =>
      "title" in part ? (
        // biome-ignore lint/suspicious/noArrayIndexKey: a text doesn't change.
        <Spoiler key={index} {...part} />
      ) : (
        <LinkedText
          // biome-ignore lint/suspicious/noArrayIndexKey: see above.
          key={index}
          size="small"
          color="textSecondary"
          text={part.text}
          onLink={(target) => handleAppLink(target)}
        />
      ),
    )}
  </View>
);

function Spoiler({ title, parts }: Extract<InfoPart, { title: string }>) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View>
      <CustomTapArea
        aria-expanded={isOpen}
        hitSlop={8}
        onTap={() => setOpen(!isOpen)}
        style={styles.title}
      >
        <AppText size="small" weight={600} style={styles.words}>
          {title}
        </AppText>
        <RotatingChevron isOpen={isOpen} />
      </CustomTapArea>
      <ExpandCollapse isOpen={isOpen}>
        <Parts parts={parts} />
      </ExpandCollapse>
    </View>
  );
}

const styles = StyleSheet.create({
  parts: { gap: 8 },
  title: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 28 },
  words: { flexShrink: 1 },
});
