/*
 * Shows the switches for biometrics and the passcode, and starts what a tap on them leads to.
 * Their positions come from `PasscodeController`, so a tap moves nothing by itself: `ask` shows a
 * question, and a yes hands over to the controller or to the passcode page. Switching biometrics
 * off is the exception, as it follows the authentication without a question.
 */
import { showAlert } from "@/core/feedback/showAlert";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { PasscodeController } from "@/features/auth/passcode/PasscodeController";
import { SwitchRow } from "@/ui_kit/rows/SwitchRow";

const textOf = (name: string) => translate(`SETTINGS.SECURITY.${name}`);

/** Passcode and biometrics. The switches only move once the set-up is complete. */
export function PhoneLockRows() {
  const lock = useController(PasscodeController);
  const canRecognise = useController(PasscodeController, (it) => it.biometricAvailable);
  const hasBiometrics = useController(PasscodeController, (it) => it.isBiometricSetup);
  const hasPasscode = useController(PasscodeController, (it) => it.isPasscodeSetup);
  return (
    <>
      {canRecognise && (
        <SwitchRow
          icon="fingerprint"
          title={textOf("BIOMETRIC")}
          isOn={hasBiometrics}
          onChanged={() => changeBiometrics(lock)}
        />
      )}
      <SwitchRow
        icon="lock"
        title={textOf("PASSCODE")}
        isOn={hasPasscode}
        onChanged={() => changePasscode(hasPasscode)}
        testID={`PasscodeSwitcher_(isActive=${hasPasscode})`}
      />
    </>
  );
}

/**
 * Authentication comes first in both directions. If it fails, the tap ends here without a message.
 */
async function changeBiometrics(lock: PasscodeController) {
  if (!(await lock.authenticate())) return;
  // Read from the controller after the wait, so it is the state of this moment and not that of the
  // last render.
  if (lock.isBiometricSetup) {
    showToast(textOf("BIOMETRIC_DISABLE_TOAST"), { type: "success" });
    lock.disableBiometrics();
    return;
  }
  // Without a passcode, biometrics cannot be enabled directly: the passcode page opens instead and
  // is told to set up both.
  const enable = lock.isPasscodeSetup
    ? () => lock.enableBiometrics()
    : () => openPage("PasscodePage", { flow: "setUp", withBiometrics: true });
  ask("BIOMETRIC_SETUP_ALERT_TITLE", "BIOMETRIC_SETUP_ALERT_SUBTITLE", enable);
}

function changePasscode(hasPasscode: boolean) {
  // The texts below have to follow the same condition as the flow, or the question would not match
  // what a yes does.
  const flow = hasPasscode ? "remove" : "setUp";
  const [title, subtitle] = hasPasscode
    ? ["BIOMETRIC_DISABLE_ALERT_TITLE", "BIOMETRIC_DISABLE_ALERT_SUB_TITLE"]
    : ["PASSCODE_ENABLE_ALERT_TITLE", "PASSCODE_ENABLE_ALERT_SUB_TITLE"];
  ask(title, subtitle, () => openPage("PasscodePage", { flow }));
}

/**
 * Only the first button has a handler, so the last one leaves everything as it is.
 */
const ask = (title: string, subtitle: string, onConfirmed: () => void) =>
  showAlert(textOf(title), {
    subtitle: textOf(subtitle),
    primaryAction: {
      label: textOf("BIOMETRIC_SETUP_ALERT_YES"),
      style: "ok",
      onPressed: onConfirmed,
    },
    lastAction: { label: textOf("BIOMETRIC_SETUP_ALERT_CANCEL"), style: "ok" },
  });
