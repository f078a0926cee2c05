import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { IdentitySdkController } from "@/features/verification/gate/IdentitySdkController";
import { ClientRestrictionsController } from "@/features/verification/providers/ClientRestrictionsController";
import { NoticeBox } from "@/ui_kit/messages/NoticeBox";
import { findLoadState } from "@/ui_kit/states/findLoadState";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import type { PaymentDirection } from "../payments/PaymentSystemModel";

interface Props {
  readonly direction: PaymentDirection;
}

/** The check by camera, and the states in which it isn't done. */
const step = 37;
const openStates = [0, 3, 4, 5, 6, 7, 8];

/** Players who can't move money before a check learn it before they choose a method. */
export function WalletVerificationNotice(props: Props) {
  const isCheckOpen = useController(UserSessionController, ({ profile }) => {
    const { activeStep, activeStepState } = profile.verification;
    return activeStep === step && openStates.includes(activeStepState);
  });
  return isCheckOpen ? <RestrictionNotice {...props} /> : null;
}

function RestrictionNotice({ direction }: Props) {
  const { divider: borderColor } = useAppTheme();
  const check = useController(IdentitySdkController);
  const { watch } = useController(ClientRestrictionsController).restrictions;
  const isRestricted = useController(ClientRestrictionsController, ({ restrictions }) => {
    const { canDeposit, canWithdraw } = restrictions.value;
    if (direction === "withdrawal") return canWithdraw === false;
    const isAnswered = restrictions.status === "loaded" || restrictions.status === "error";
    return canDeposit === false || (isAnswered && canDeposit === undefined);
  });
  const isWaiting = useController(ClientRestrictionsController, ({ restrictions }) => {
    const { canDeposit, canWithdraw } = restrictions.value;
    const isUnknown = canDeposit === undefined && canWithdraw === undefined;
    return findLoadState(restrictions.status, isUnknown) === "loading";
  });
  useSectionWait(isWaiting);
  useEffect(() => watch(), [watch]);
  if (!isRestricted) return null;
  return (
    <View style={[styles.frame, { borderColor }]}>
      <NoticeBox
        isWarning
        text={translate(
          direction === "deposit"
            ? "WALLET.VERIFICATION_WIDGET.DEPOSIT_TEXT"
            : "WALLET.VERIFICATION_WIDGET.WITHDRAWAL_TEXT",
        )}
        link={{
          text: translate("WALLET.VERIFICATION_WIDGET.VERIFY_BUTTON"),
          onTap: () => check.ensureAccessTokenOrAlert(),
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { padding: 8, borderBottomWidth: 1 } });
