/*
 * Chooses between no notice, a neutral one and a warning from the session's profile alone. A
 * verified player gets none, whatever the state of the current step.
 */
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { NoticeBox } from "@/ui_kit/messages/NoticeBox";
import { readFranceProcessState } from "../franceDocuments";

/**
 * Tells players what they can't do until their identity is verified, or that the review is under way.
 */
export function IdentityNotice() {
  // A profile that hasn't loaded counts as verified here. Otherwise the warning could show up
  // before it's known whether it applies.
  const isVerified = useController(
    UserSessionController,
    ({ isProfileLoaded, profile }) => !isProfileLoaded || profile.verification.isVerified,
  );
  const state = useController(UserSessionController, ({ profile }) =>
    readFranceProcessState(profile.verification.activeStepState),
  );
  if (isVerified) return null;
  if (state === "waitingProvider" || state === "providerResponded") {
    return <NoticeBox text={translate("IDNOW.KYC_STATUS.WAITING_PROVIDER.MESSAGE")} />;
  }
  const text = translate("USER.USER_PAGE.DOCUMENTS.TAB.UPLOAD_DOCUMENTS.VERIFY.POLICY");
  return <NoticeBox isWarning text={text} />;
}
