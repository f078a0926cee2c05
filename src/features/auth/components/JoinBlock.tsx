/*
 * Draws the invitation to register below a login form, and under it the safer gambling notice for
 * brands that show one. A tap is reported first and then leads to the registration page.
 * `inDrawer` chooses which events are sent and whether there's a login page to close on the way.
 */
import { View } from "react-native";
import { analyticsTracker, type Click } from "@/core/analytics/AnalyticsTracker";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { logMetaAppEvent } from "@/core/analytics/logMetaAppEvent";
import { loginValues } from "@/core/brand/loginValues";
import { buildSettings } from "@/core/config/buildSettings";
import { translate } from "@/core/localization/translate";
import { closePage } from "@/core/navigation/closePage";
import { openRegistrationPage } from "@/core/navigation/loginPages";
import { selectableCurrencyCodes } from "@/core/session/selectableCurrencyCodes";
import { storedExclusion } from "@/core/session/storedExclusion";
import { useNotifier } from "@/core/state/useNotifier";
import { PromptLine } from "./PromptLine";
import { SaferGamblingNotice } from "./SaferGamblingNotice";
import { TextLink } from "./TextLink";

interface Props {
  readonly inDrawer?: boolean;
}

const pageClick: Click = {
  id: "login_btn",
  name: "Submit",
  type: "Button",
  screen: { name: "login" },
};

const menuClick: Click = {
  id: "signup_menu_btn",
  name: "Join Now",
  type: "Button",
  screen: { name: "burger_menu" },
  group: "registration_start",
};

/** The link to the registration, below a login form. Players who have excluded themselves get none. */
export function JoinBlock({ inDrawer = false }: Props) {
  // This hides the prompt alone: the safer gambling notice below stays for players who may not
  // open an account.
  const isOffered = useNotifier(storedExclusion, ({ allowsNewAccount }) => allowsNewAccount);
  // Here the whole block goes, the notice included. The return has to stay below the hook, since
  // React needs the same hooks on each render.
  if (loginValues.joinNeedsRealMoney && !buildSettings.realMoneyGamingEnabled) return null;
  const join = () => {
    logAnalyticsEvent(inDrawer ? "signup_login_form_button_menu" : "signup_login_form_button");
    analyticsTracker.trackClick(inDrawer ? menuClick : pageClick);
    if (inDrawer) logMetaAppEvent("RegStart_Left");
    // Without a currency to choose, the tap ends here: it has been reported, but the login page
    // stays open and no registration follows.
    if (selectableCurrencyCodes().length === 0) return;
    // Closes the login page, so that the registration leads back to the page for which the guest needs
    // an account.
    if (!inDrawer) closePage("LoginPage");
    openRegistrationPage();
  };
  return (
    <View>
      {isOffered && (
        <PromptLine text={translate("LOGIN.JOIN_INFO")}>
          <TextLink
            text={translate("LOGIN.BUTTONS.JOIN")}
            weight={600}
            onTap={join}
            testID="LoginPage_Text_JOIN"
          />
        </PromptLine>
      )}
      {loginValues.showSaferGamblingNotice && <SaferGamblingNotice isCompact={inDrawer} />}
    </View>
  );
}
