/*
 * Sets up the shared `LimitTab` for deposit limits and picks the controller's method that sends
 * them. The typed texts come back from the tab through `onSubmit`, and the site's settings decide
 * which of three orders they become. A line about the site's own limit, read from the player's
 * session, goes inside the tab.
 */
import { StyleSheet } from "react-native";
import { limitValues } from "@/core/brand/limitValues";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { AppText } from "@/ui_kit/text/AppText";
import { DepositLimitController } from "../DepositLimitController";
import { isSinglePeriodMode, type PeriodTexts } from "../limitRules";
import { LimitTab } from "./LimitTab";

export function DepositLimitTab() {
  const controller = useController(DepositLimitController);
  const pendingEntry = useController(DepositLimitController, (it) => it.pendingEntry);
  // This alone doesn't bring up the assistant: the tab gets `openAssistant` only where
  // `externalDepositLimits` is off as well.
  const hasAssistant = useController(DepositLimitController, (it) => it.hasExternalLimits);
  // The order of the checks matters: the single-period mode wins even where
  // `externalDepositLimits` is on, and that setting counts only for sites with several periods.
  const submit = (texts: PeriodTexts) => {
    if (isSinglePeriodMode()) controller.setSingleDepositLimit(texts);
    else if (limitValues.externalDepositLimits) controller.setDepositLimitsV2(texts);
    else controller.setDepositLimits(texts);
  };
  return (
    <LimitTab
      header={translate("USER.USER_PAGE.DEPOSIT_LIMITS.TAB.DEPOSIT.HEADER")}
      policy={translate("USER.USER_PAGE.DEPOSIT_LIMITS.TAB.DEPOSIT.POLICY_NEW")}
      kind="deposit"
      limits={controller.limits}
      pendingEntry={pendingEntry}
      note={translate("USER.USER_PAGE.DEPOSIT_LIMITS.TAB.DEPOSIT.NOTE")}
      confirmDescription={translate("USER.USER_PAGE.DEPOSiT_LIMITS.POP_UP.DESCRIPTION")}
      onSubmit={submit}
      onAssistant={
        hasAssistant && !limitValues.externalDepositLimits ? controller.openAssistant : undefined
      }
    >
      <PredefinedLimits />
    </LimitTab>
  );
}

/** Says whether the site has set a deposit limit, too, besides the player's own. */
function PredefinedLimits() {
  const hasNone = useController(
    UserSessionController,
    ({ clientInfo }) => clientInfo.isNoPredefinedDepositLimit,
  );
  // Undefined is neither yes nor no, so nothing is shown rather than a wrong answer. `true` means
  // that the site has set no limit and gives the "YES" text in the usual colour; `false` gives
  // "NO" as a warning.
  if (hasNone === undefined) return null;
  const textOf = (key: string) => translate(`USER.LIMITS.DEPOSIT_LIMITS.PREDEFINED_LIMITS.${key}`);
  return (
    <AppText color="textSecondary" style={styles.line}>
      {`${textOf("TITLE")}  `}
      <AppText weight={600} color={hasNone ? "textPrimary" : "warning"}>
        {textOf(hasNone ? "YES" : "NO")}
      </AppText>
    </AppText>
  );
}

const styles = StyleSheet.create({ line: { paddingHorizontal: 8, marginBottom: 16 } });
