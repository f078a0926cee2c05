/*
 * Warns players whose loaded profile isn't verified, and renders nothing for others.
 */
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { NoticeBox } from "@/ui_kit/messages/NoticeBox";

/** What players can't do until their identity is proved. */
export function IdentityNotice() {
  // A profile that is still loading counts as verified, so that the warning doesn't flash up for
  // verified players.
  const isVerified = useController(
    UserSessionController,
    ({ isProfileLoaded, profile }) => !isProfileLoaded || profile.verification.isVerified,
  );
  if (isVerified) return null;
  const text = translate("USER.USER_PAGE.DOCUMENTS.TAB.UPLOAD_DOCUMENTS.VERIFY.POLICY");
  return <NoticeBox isWarning text={text} />;
}
