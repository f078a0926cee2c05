/*
 * Puts together the logo, the login form and the wallet login, with the block for joining as the
 * footer. Neither way to log in is given `close`: the page reacts to the login itself, and then
 * closes with "loggedIn" as its result.
 */
import { useEffect } from "react";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { FormPage } from "@/page_frame/FormPage";
import { JoinBlock } from "../components/JoinBlock";
import { LoginForm } from "../components/LoginForm";
import { LoginLogo } from "../components/LoginLogo";
import { useOnLoggedIn } from "../components/useOnLoggedIn";
import { WalletLogin } from "../wallet_login/components/WalletLogin";

/** Closes once the player is logged in. */
export function LoginPage({ close }: PageProps<"LoginPage">) {
  // The empty list of dependencies logs the view once per opening, not on each render.
  useEffect(() => logAnalyticsEvent("login_form_screen_view"), []);
  useOnLoggedIn(() => close("loggedIn"));
  return (
    <FormPage title={translate("LOGIN.LOGIN_TITLE")} footer={<JoinBlock />}>
      <LoginLogo />
      <LoginForm />
      <WalletLogin />
    </FormPage>
  );
}
