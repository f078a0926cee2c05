/*
 * Frames the row of usual stakes with its explanation, an error text and the save button. The row
 * and this page read the same PredefinedStakesController, so typing in a field updates the error
 * and the button here. Saving stores the amounts and ends the editing; leaving the page drops what
 * wasn't saved.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { FormPage } from "@/page_frame/FormPage";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { FieldError } from "@/ui_kit/fields/FieldError";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AppText } from "@/ui_kit/text/AppText";
import { PredefinedStakesRow } from "../components/PredefinedStakesRow";
import { noStakes } from "../stakes/PredefinedStakeAmounts";
import { PredefinedStakesController } from "../stakes/PredefinedStakesController";

/** The player's usual stakes, which the betslip offers. */
export function CouponSettingsPage() {
  const stakes = useController(PredefinedStakesController);
  // True only if all three stakes are possible: "5", "10" and "" count as invalid together.
  const isValid = useController(PredefinedStakesController, (stakes) => stakes.isValid);
  const isEditing = useController(PredefinedStakesController, (stakes) => stakes.isEditing);
  // True just for the noStakes object itself. Then isValid is false too, which keeps the save
  // button disabled, but the error stays hidden because nothing has been typed yet.
  const hasNone = useController(PredefinedStakesController, ({ amounts }) => amounts === noStakes);
  // Does nothing on opening; the returned function runs when the page is left. Without it, the
  // controller would keep the typed texts and isEditing, and the settings list, which reads the
  // same amounts, would show a draft as if it were stored.
  useEffect(() => () => stakes.loadPredefinedStakes(), [stakes]);
  const save = (
    <PageFooter>
      <CustomButton
        style="secondary"
        text={translate("PREDEFINED.ACTION.SAVE")}
        isEnabled={isEditing && isValid}
        onTap={() => stakes.savePredefinedAmounts()}
      />
    </PageFooter>
  );
  return (
    <FormPage title={translate("SETTINGS.BETSLIP_SETTINGS.TITLE")} actions={save}>
      <View style={styles.texts}>
        <AppText weight={600}>{translate("SETTINGS.BETSLIP_SETTINGS.PREDEFINED_TITLE")}</AppText>
        <AppText color="textSecondary">
          {translate("SETTINGS.BETSLIP_SETTINGS.PREDEFINED_DESCRIPTION")}
        </AppText>
      </View>
      <AppText
        weight={600}
        style={styles.heading}
        testID="CouponSettingsPage_SETTINGS.PREDEFINED.COUPON_TEXT"
      >
        {translate("SETTINGS.PREDEFINED.COUPON_TEXT")}
      </AppText>
      <PredefinedStakesRow />
      <FieldError
        text={isValid || hasNone ? undefined : translate("PREDEFINED.ERROR.MIN_AMOUNT")}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  texts: { gap: 4, paddingHorizontal: 8, paddingBottom: 16 },
  heading: { paddingHorizontal: 8, paddingBottom: 8 },
});
