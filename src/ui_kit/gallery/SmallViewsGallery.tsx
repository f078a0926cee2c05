/*
 * Shows amounts, detail rows, texts with links, pictures and outlined boxes. Only the balance
 * changes, through the button below it, which lets the amount be watched as it goes from one value
 * to the next. Everything else is fixed by props.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CustomButton } from "../buttons/CustomButton";
import { AnimatedOutlineBox } from "../odds/AnimatedOutlineBox";
import { SmartImageWidget } from "../pictures/SmartImageWidget";
import { AttributeRow } from "../rows/AttributeRow";
import { ProgressLine } from "../rows/ProgressLine";
import { AmountText } from "../text/AmountText";
import { AppText } from "../text/AppText";
import { LinkedText } from "../text/LinkedText";
import { MarkdownText } from "../text/MarkdownText";
import { GallerySection } from "./GallerySection";

/** Amounts, details, links and pictures. */
export function SmallViewsGallery() {
  // Kept as a number because the button adds to it: 1284.5 becomes 1309.5 after one tap and 1334.5
  // after two. AmountText turns it into text.
  const [balance, setBalance] = useState(1284.5);
  // The amounts include a negative one and a text that is no number, to show what AmountText makes
  // of them. The two link texts use different notations: LinkedText takes [words]{name} and
  // reports to onLink, while MarkdownText takes the usual [words](address). Of the pictures, one
  // names a source that is missing and the other has no source at all.
  return (
    <>
      <GallerySection title="Amounts">
        <View style={styles.line}>
          <AmountText value={balance} currency="EUR" size="title" weight={600} />
          <AmountText value={-0.5} currency="EUR" color="errorText" />
          <AmountText value="no number" />
        </View>
        <CustomButton style="grey" text="Win 25" onTap={() => setBalance(balance + 25)} />
      </GallerySection>
      <GallerySection title="Details">
        <View style={styles.padded}>
          <AttributeRow label="Stake" value="25.00 €" />
          <AttributeRow label="Possible win" value="197.75 €" isLoading />
          <AttributeRow label="Bet number" value="4471208" copied="Copied" />
          <AttributeRow label="Total odds" value="7.91" showDivider />
          <ProgressLine share={0.64} done="320.00 € played" left="180.00 € to go" />
          <LinkedText
            size="caption"
            color="textSecondary"
            text="The offer may change while you confirm. [Change settings]{settings}"
            onLink={() => undefined}
          />
          <MarkdownText
            size="caption"
            color="textSecondary"
            text="**Play for fun.** Who needs a break [finds help](https://example.com) at any hour."
          />
        </View>
      </GallerySection>
      <GallerySection title="Pictures: missing, none, on its way to the betslip">
        <View style={styles.line}>
          <SmartImageWidget source="missing.png" width={87} height={76} />
          <SmartImageWidget source={undefined} width={20} />
          <AnimatedOutlineBox isLoading>
            <AppText style={styles.box}>Free bet</AppText>
          </AnimatedOutlineBox>
          <AnimatedOutlineBox isFilled>
            <AppText style={styles.box}>Free bet</AppText>
          </AnimatedOutlineBox>
        </View>
      </GallerySection>
    </>
  );
}

/**
 * Both outlined boxes use the same padded text, so the loading and the filled outline can be
 * compared at equal size.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 16, padding: 8 },
  padded: { gap: 4, padding: 8 },
  box: { padding: 8 },
});
