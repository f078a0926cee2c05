/*
 * Shows the net deposit limit for a month and what is left of it; there is nothing to type. The
 * tab watches the store and gives its status and value to LimitContent, which passes loaded limits
 * on to Sums. The button there asks the controller for a bank link.
 */
import { StyleSheet, View } from "react-native";
import { formatMoney } from "@/core/formats/formatMoney";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AmountRow } from "@/ui_kit/rows/AmountRow";
import { LimitContent } from "../../components/LimitContent";
import { LimitsPolicyHeader } from "../../components/LimitsPolicyHeader";
import { useWatched } from "../../components/useWatched";
import { NetDepositLimitController, type NetDepositLimits } from "../NetDepositLimitController";

const textOf = (key: string) => translate(`USER.USER_PAGE.NET_DEPOSIT_LIMITS.${key}`);

export function NetDepositLimitTab() {
  // The store itself, needed for watching and for the retry. Its status and value are read through
  // selectors, so that the tab follows their changes.
  const { limits } = useController(NetDepositLimitController);
  const status = useController(NetDepositLimitController, (it) => it.limits.status);
  const value = useController(NetDepositLimitController, (it) => it.limits.value);
  useWatched(limits);
  return (
    <LimitContent status={status} value={value} onRetry={limits.load}>
      {(inForce) => <Sums {...inForce} />}
    </LimitContent>
  );
}

/**
 * Gets loaded limits, so it needs no loading state of its own. A missing monthly limit is spelled
 * out as LIMITS.NO_LIMIT, while a missing remaining sum drops its row.
 */
function Sums({ monthly, remaining }: NetDepositLimits) {
  const controller = useController(NetDepositLimitController);
  // Shows the button as loading while a request for the link is under way.
  const isRequesting = useController(NetDepositLimitController, (it) => it.isRequesting);
  return (
    <LimitsPolicyHeader
      header={textOf("HEADER")}
      policy={textOf("DESCRIPTION")}
      actions={
        <PageFooter caption={textOf("REQUEST_NOTE")}>
          <CustomButton
            style="secondary"
            text={textOf("REQUEST_BUTTON")}
            isLoading={isRequesting}
            onTap={() => controller.requestBankLink()}
          />
        </PageFooter>
      }
    >
      <View style={styles.sums}>
        <AmountRow
          label={textOf("MONTHLY_LIMIT_LABEL")}
          amount={monthly ? formatMoney(monthly) : translate("LIMITS.NO_LIMIT")}
        />
        {remaining && (
          <AmountRow isTotal label={textOf("REMAINING_LABEL")} amount={formatMoney(remaining)} />
        )}
      </View>
    </LimitsPolicyHeader>
  );
}

const styles = StyleSheet.create({ sums: { paddingHorizontal: 8 } });
