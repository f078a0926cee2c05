/*
 * Edits a draft of the quick bet settings and returns it through `close` when the player saves.
 * Each change replaces the draft with a new object, and a card built from it provides the checks
 * and the description of the stake. The saved settings aren't written here, and cancelling closes
 * without a value.
 */
import { useCallback, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { readAmount } from "@/core/formats/readAmount";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { PageHeader } from "@/page_frame/PageHeader";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { BetslipController } from "../BetslipController";
import { isCardValid } from "../cards/DudCard";
import { couponSwitchers, findSwitcherState } from "../cards/switchers";
import { DudPlacementNotice } from "../components/stake/DudPlacementNotice";
import { DudSwitcherParameterWidget } from "../components/stake/DudSwitcherParameterWidget";
import { StakeField } from "../components/stake/StakeField";
import { describeStake } from "../components/stake/stakeErrors";
import { buildQuickDud } from "../quick/QuickDudAmountState";

/**
 * These are translation keys, read once when the module loads. They're translated during
 * rendering.
 */
const { title, info } = couponSwitchers.targetBalanceSwitcher;

/** The settings of quick bet: the stake, and the balance that pays it. */
export function QuickDudEditWidget({ close }: PageProps<"QuickDudEditWidget">) {
  const { quick } = useController(BetslipController);
  const context = useController(BetslipController, ({ context }) => context);
  // Starts as the very object of the saved settings, which the save button relies on to detect
  // changes.
  const [draft, setDraft] = useState(quick.settings);
  // The updater gets the current draft, so the callback can stay the same for all renders. If it
  // spread a captured draft instead, typing a stake after switching the balance would undo the
  // switch.
  const enter = useCallback((stake: string) => setDraft((draft) => ({ ...draft, stake })), []);
  // The card only serves to check and describe the draft: whether the balance switch is visible,
  // what the stake field shows and whether saving is possible.
  const card = buildQuickDud(draft, context);
  const name = translate("COUPON.QUICK_DUD2.CHECKBOX_TITLE");
  // Saving needs a valid card and a draft that is another object than the saved settings. Identity
  // is compared, not content: going from 5 to 50 and back to 5 still counts as a change. Changing
  // the draft in place would leave the button disabled.
  return (
    <>
      <PageHeader title={name} />
      <ScrollView keyboardShouldPersistTaps="handled">
        <DudPlacementNotice amount={readAmount(draft.stake)} isForVerification />
        {findSwitcherState(card, "targetBalanceSwitcher")?.visible && (
          <DudSwitcherParameterWidget
            title={translate(title)}
            isOn={draft.paysFromMainBalance}
            onChanged={(paysFromMainBalance) => setDraft({ ...draft, paysFromMainBalance })}
            onInfo={() =>
              info && showAlert(translate(info.title), { subtitle: translate(info.text) })
            }
          />
        )}
        <View style={styles.field}>
          <StakeField
            label={translate("COUPON.STAKE_FIELD", { name })}
            {...describeStake(card)}
            onChanged={enter}
          />
        </View>
      </ScrollView>
      <PageFooter caption={translate("COUPON.QUICK_DUD2.INFO.SUB_TITLE")}>
        <CustomButton
          style="grey"
          text={translate("COUPON.QUICK_DUD_SETTING_SHEET.CANCEL_BUTTON")}
          onTap={() => close()}
          testID="QuickDudEditWidget_CANCEL_BUTTON"
        />
        <CustomButton
          style="primary"
          text={translate("COUPON.QUICK_DUD_SETTING_SHEET.SAVE_BUTTON")}
          isEnabled={draft !== quick.settings && isCardValid(card)}
          onTap={() => close(draft)}
        />
      </PageFooter>
    </>
  );
}

const styles = StyleSheet.create({ field: { padding: 8 } });
