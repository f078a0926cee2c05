/*
 * Tells in one line whether the account may get bonuses. The brand's values decide first whether
 * the line appears, and the profile then supplies the answer.
 */
import { accountValues } from "@/core/brand/accountValues";
import { walletValues } from "@/core/brand/walletValues";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { AppText } from "@/ui_kit/text/AppText";

const textOf = (name: string) => translate(`USER.USER_PAGE.BONUS_ELIGIBLE.${name}`);

/** Whether the player may get bonuses. */
export function BonusEligibilityLine() {
  const isAllowed = useController(
    UserSessionController,
    ({ profile }) => profile.balance.isBonusAllowed,
  );
  const isVerified = useController(
    UserSessionController,
    ({ profile }) => profile.verification.isVerified,
  );
  const { warnsUnverifiedPlayers, tellsBonusRightOnceVerified } = accountValues;
  // Both values belong to the brand, so where either is set, no player sees the line.
  if (warnsUnverifiedPlayers || walletValues.hasCasinoBalance) return null;
  // For these brands an unverified player gets no answer at all, not even a no. Other brands show
  // it regardless of verification.
  if (tellsBonusRightOnceVerified && !isVerified) return null;
  return (
    <AppText size="small" color="textSecondary">
      {`${textOf("TITLE")} `}
      <AppText size="small" color={isAllowed ? "textSecondary" : "textPrimary"}>
        {textOf(isAllowed ? "ALLOWED" : "NOT_ALLOWED")}
      </AppText>
    </AppText>
  );
}
