/*
 * Shows a spinner while a quick bet is being placed and closes itself, without a result, once
 * placing has ended.
 */
import { useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useDialogTitle } from "@/ui_kit/frames/dialogTitle";
import { Spinner } from "@/ui_kit/states/Spinner";
import { AppText } from "@/ui_kit/text/AppText";
import { BetslipController } from "../BetslipController";

export function QuickDudLoadingSheet({ close }: PageProps<"QuickDudLoadingSheet">) {
  const { quick } = useController(BetslipController);
  const isPlacing = useNotifier(quick, ({ isPlacing }) => isPlacing);
  // Lets the effect call the latest `close` without depending on it, so a new function on a render
  // doesn't run the effect again.
  const end = useEffectEvent(close);
  // It also runs after the first render. If placing has ended before the sheet appears, the sheet
  // closes at once instead of waiting for a change that won't come.
  useEffect(() => {
    if (!isPlacing) end();
  }, [isPlacing]);
  return (
    <View {...useDialogTitle()} role="status" style={styles.column}>
      <Spinner />
      <AppText size="headline" weight={700} style={styles.text}>
        {translate("COUPON.QUICK_DUD2.DUD_LOADING")}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    alignItems: "center",
    gap: 16,
    paddingTop: 24,
    paddingBottom: 48,
    paddingHorizontal: 16,
  },
  text: { textAlign: "center" },
});
