/*
 * Takes a new passcode in two steps and stores it once both entries agree. The first entry lives
 * in this component's state only, and its presence decides which step is shown. A matching second
 * entry goes to `store`, which saves the passcode, then tries biometrics if asked to, leaves the
 * page and reports the result in a toast. A mismatch or a failed save keeps the player on the
 * second step.
 */
import { useState } from "react";
import { showAlert } from "@/core/feedback/showAlert";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { useController } from "@/core/state/useController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { PasscodeController } from "../passcode/PasscodeController";
import { PasscodeInputView } from "./PasscodeInputView";
import { SlideIn } from "./SlideIn";

interface Props {
  /** Switches biometrics on, too. */
  readonly withBiometrics?: boolean;
  readonly onClose: () => void;
}

/** Asks for a new passcode, twice. */
export function SetUpPasscode({ withBiometrics = false, onClose }: Props) {
  const passcode = useController(PasscodeController);
  // Undefined until the first step is complete. Nothing sets it back, so after a mismatch the
  // second entry is still compared with the same first one.
  const [first, setFirst] = useState<string>();

  const store = async (entry: string) => {
    // Everything else depends on a saved passcode: if saving fails, biometrics stay untouched and
    // the page stays open for another attempt.
    if (!(await passcode.storePasscode(entry))) {
      showToast(translate("SECURITY.PASSCODE_PAGE.NOT_SAVED"), { type: "error" });
      return;
    }
    // Biometrics that can't be switched on don't undo the passcode. The player then gets the toast
    // for the passcode alone, just as if biometrics hadn't been requested.
    const hasBiometrics = withBiometrics && (await passcode.enableBiometrics());
    // Success leaves by this call and not by `onClose`, which is for cancelling only.
    closeDrawerAndPopToRoot();
    const done = hasBiometrics ? "BIOMETRIC_ACTIVATE_TOAST" : "PASSCODE_ACTIVATE_TOAST";
    showToast(translate(`SETTINGS.SECURITY.${done}`), { type: "success" });
  };

  return (
    <>
      <MainAppBar title={translate("SECURITY.DELETE_PASSCODE.TITLE")} />
      {first === undefined ? (
        <PasscodeInputView
          title={translate("SETTINGS.SECURITY.SETUP_PASSCODE_PAGE.ENTER_PASSCODE")}
          testID="PasscodePage_buildFirstStep_Text_ENTER_PASSCODE"
          onComplete={async (entry) => {
            setFirst(entry);
            return true;
          }}
          onCancel={onClose}
        />
      ) : (
        <SlideIn>
          <PasscodeInputView
            title={translate("SETTINGS.SECURITY.SETUP_PASSCODE_PAGE.CONFIRM_YOUR_PASSCODE")}
            testID="PasscodePage_buildSecondStep_Text_CONFIRM_YOUR_PASSCODE"
            onComplete={async (entry) => {
              if (entry === first) await store(entry);
              else showMismatch();
              // Keeps the digits visible, so that the player can correct them.
              return true;
            }}
            onCancel={onClose}
          />
        </SlideIn>
      )}
    </>
  );
}

const showMismatch = () =>
  showAlert(translate("SETUP_PASSCODE_PAGE.ALERT.DOESNT_MATCH.TITLE"), {
    subtitle: translate("SETUP_PASSCODE_PAGE.ALERT.DOESNT_MATCH.SUB_TITLE"),
    primaryAction: {
      label: translate("SETUP_PASSCODE_PAGE.ALERT.DOESNT_MATCH.OK_BUTTON"),
      style: "ok",
    },
  });
