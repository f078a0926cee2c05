/*
 * Connects the shared reminder form to the player's reality check. The profile and the controller
 * count in seconds but the form in minutes, so values are converted both ways.
 */
import { siteConfig } from "@/core/config/siteConfig";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ReminderPeriod } from "../session/components/ReminderPeriod";
import { RealityCheckController } from "../session/RealityCheckController";

/**
 * Lets players choose how often casino games remind them of the time and the money that they have spent.
 */
export function RealityCheckPage() {
  const controller = useController(RealityCheckController);
  const isSaving = useController(RealityCheckController, (it) => it.isSaving);
  const seconds = useController(
    UserSessionController,
    ({ profile }) => profile.session.activeTimeInCasino,
  );
  // Parts of a minute are dropped: 930 seconds are shown as 15 minutes, and confirming 15 sends
  // 900.
  return (
    <ReminderPeriod
      name="REALITY_CHECK"
      periods={siteConfig().options.userProfileSettings.realityCheck.options.periods}
      minutes={Math.floor(seconds / 60)}
      isSaving={isSaving}
      onConfirmed={(minutes) => controller.setRealityCheckPeriod(minutes * 60)}
    />
  );
}
