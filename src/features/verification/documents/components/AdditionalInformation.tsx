/*
 * Shows a title above a list that starts folded and opens or closes on a tap. One local flag
 * drives the list, the link's label and the expanded state that assistive technology reads, so the
 * three can't disagree.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { AppText } from "@/ui_kit/text/AppText";

const textOf = (name: string) => translate(`DOCUMENTS.ADDITIONAL_INFO.${name}`);

/** Tells players which personal data are needed before they can send documents. */
export function AdditionalInformation() {
  // Kept in the component, so the list is folded again whenever the form is mounted anew.
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.block}>
      <AppText>{textOf("TITLE")}</AppText>
      <ExpandCollapse isOpen={isOpen}>
        <AppText color="textSecondary" style={styles.list}>
          {textOf("PARAMETERS_LIST")}
        </AppText>
      </ExpandCollapse>
      <CustomTapArea
        hitSlop={12}
        aria-expanded={isOpen}
        onTap={() => setOpen(!isOpen)}
        style={styles.link}
      >
        <AppText size="small" weight={600} color="accentLink">
          {textOf(isOpen ? "SHOW_LESS" : "SHOW_MORE")}
        </AppText>
      </CustomTapArea>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: 8 },
  list: { paddingTop: 4 },
  link: { alignSelf: "flex-start", marginTop: 4 },
});
