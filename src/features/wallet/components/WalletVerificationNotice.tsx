/*
 * Warns players with an open identity check that they can't deposit or withdraw yet, and offers to
 * start the check. The outer component asks the session whether the check is open; only then is
 * the inner one mounted, which watches the restrictions. While their first answer is pending, the
 * notice is laid out invisibly under a skeleton, and then it either appears in the same place or
 * goes away. The status at mounting decides whether there's a wait at all.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { IdentitySdkController } from "@/features/verification/gate/IdentitySdkController";
import { ClientRestrictionsController } from "@/features/verification/providers/ClientRestrictionsController";
import { isIdentityCheckOpen } from "@/features/verification/providers/isIdentityCheckOpen";
import { CoverableView } from "@/ui_kit/frames/CoverableView";
import { NoticeBox } from "@/ui_kit/messages/NoticeBox";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import type { PaymentDirection } from "../payments/PaymentSystemModel";

interface Props {
  readonly direction: PaymentDirection;
}

/** Tells players before they choose a method that they have to verify their identity first. */
export function WalletVerificationNotice(props: Props) {
  const isCheckOpen = useController(UserSessionController, ({ profile }) =>
    isIdentityCheckOpen(profile.verification),
  );
  return isCheckOpen ? <RestrictionNotice {...props} /> : null;
}

function RestrictionNotice({ direction }: Props) {
  const { divider: borderColor } = useAppTheme();
  const check = useController(IdentitySdkController);
  const { restrictions } = useController(ClientRestrictionsController);
  const { canDeposit, canWithdraw } = useNotifier(restrictions, ({ value }) => value);
  // Kept from the first render on purpose: later changes of the status must not turn a quiet retry
  // into a wait with a skeleton.
  const [firstStatus] = useState(restrictions.status);
  // Turns true on success and on failure alike, and stays so during a reload. Without it, each
  // reload after a failure would look like a first load.
  const [isAnswered, setAnswered] = useState(firstStatus === "loaded");
  useEffect(() => {
    const stopWatching = restrictions.watch();
    const stopListening = restrictions.addListener(() => {
      // "init" again: the answer was for another account.
      if (restrictions.status !== "loading") setAnswered(restrictions.status !== "init");
    });
    return () => {
      stopListening();
      stopWatching();
    };
  }, [restrictions]);
  // A failure ends this too, although both values are still undefined: the defaults below then
  // decide.
  const isUnknown = !isAnswered && canDeposit === undefined && canWithdraw === undefined;
  // If the restrictions have failed to load since the login, nothing waits for the next attempt.
  const isWaiting = isUnknown && firstStatus !== "error";
  // The word tells the column that this section draws a skeleton of its own while it waits.
  useSectionWait(isWaiting && "skeleton");
  if (isUnknown && !isWaiting) return null;
  // If the restrictions are unknown, withdrawals are open and deposits aren't.
  const isOpen = direction === "deposit" ? canDeposit === true : canWithdraw !== false;
  // While waiting, canWithdraw is undefined and so counts as open. Without the second condition
  // the withdrawal notice would drop its skeleton and push the page down if the answer is no.
  if (isOpen && !isWaiting) return null;
  return (
    <View style={[styles.frame, { borderColor }]}>
      {/* Invisible while loading, but with its final height. */}
      <CoverableView isCovered={isWaiting} style={isWaiting && styles.unseen}>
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
      </CoverableView>
      {isWaiting && <SkeletonBlock radius={5} style={styles.skeleton} />}
    </View>
  );
}

/**
 * The skeleton's insets equal the frame's padding of 8, so it lies exactly over the invisible
 * notice.
 */
const styles = StyleSheet.create({
  frame: { padding: 8, borderBottomWidth: 1 },
  unseen: { opacity: 0, pointerEvents: "none" },
  skeleton: { position: "absolute", top: 8, bottom: 8, start: 8, end: 8 },
});
