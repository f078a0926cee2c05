/*
 * Connects the shared reminder form to the session duration in the profile. Minutes are used
 * throughout, so nothing is converted.
 */
import { siteConfig } from "@/core/config/siteConfig";
import { hapticClick } from "@/core/platform/haptics";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ReminderPeriod } from "../session/components/ReminderPeriod";
import { SessionDurationController } from "../session/SessionDurationController";

/** Lets players choose after how long they're asked whether to stay logged in. */
export function SessionDurationPage() {
  const controller = useController(SessionDurationController);
  const isSaving = useController(SessionDurationController, (it) => it.isSaving);
  // A profile without a duration counts as 0, the amount of the form's option for no limit.
  const minutes = useController(
    UserSessionController,
    ({ profile }) => profile.session.sessionDuration ?? 0,
  );
  // The setter is handed over without its controller, so it can't rely on the caller for `this`.
  return (
    <ReminderPeriod
      name="SESSION_DURATION"
      periods={siteConfig().options.userProfileSettings.sessionDuration.options.periods}
      minutes={minutes}
      isSaving={isSaving}
      onAsk={() => hapticClick("medium")}
      onConfirmed={controller.setSessionDuration}
    />
  );
}
