/*
 * Draws the login button of the guests' menu: a tap reports the click to two analytics services
 * and then opens the login page. The loading state comes from the shared session controller.
 */
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { logMetaAppEvent } from "@/core/analytics/logMetaAppEvent";
import { translate } from "@/core/localization/translate";
import { openLoginPage } from "@/core/navigation/loginPages";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { UserSessionController } from "../UserSessionController";

/** Opens the partner's login page. For guests, in the menu. */
export function ExternalLoginButton() {
  // The selector picks one flag out of the session, which is all that this button needs of it.
  const isLoading = useController(UserSessionController, ({ isLoading }) => isLoading);
  const logIn = () => {
    logAnalyticsEvent("login_button_form_click_menu");
    logMetaAppEvent("Login_Left");
    openLoginPage();
  };
  return (
    <CustomButton
      style="secondary"
      text={translate("LOGIN.BUTTONS.LOGIN")}
      isLoading={isLoading}
      onTap={logIn}
    />
  );
}
