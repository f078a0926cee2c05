/*
 * Asks for the current passcode once more before deleting it. `PasscodeInputView` hands each
 * completed entry to `remove`, which lets the controller check it and passes the verdict back to
 * the view. Deleting and closing depend on that check, so they come after it.
 */
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { PasscodeController } from "../passcode/PasscodeController";
import { askAfterForgottenPasscode } from "./askToLogOut";
import { PasscodeInputView } from "./PasscodeInputView";

interface Props {
  readonly onClose: () => void;
}

/** Removes the passcode, after the player has entered it. */
export function RemovePasscode({ onClose }: Props) {
  const passcode = useController(PasscodeController);
  const remove = async (entry: string) => {
    const isRight = await passcode.enterPasscode(entry);
    if (isRight) {
      passcode.resetPasscode();
      onClose();
    }
    // A wrong entry reaches this line with nothing deleted and the page still open, so the player
    // can try again.
    return isRight;
  };
  return (
    <>
      <MainAppBar title={translate("SECURITY.DELETE_PASSCODE.TITLE")} />
      <PasscodeInputView
        title={translate("SETTINGS.SECURITY.SETUP_PASSCODE_PAGE.ENTER_PASSCODE")}
        testID="PasscodePage_removeFlow_Text_ENTER_PASSCODE"
        onComplete={remove}
        onForgot={() => askAfterForgottenPasscode(passcode)}
      />
    </>
  );
}
