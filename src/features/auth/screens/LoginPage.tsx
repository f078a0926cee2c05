import { useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { loginValues } from "@/core/brand/loginValues";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { WalletLogin } from "@/features/wallet/login/components/WalletLogin";
import { FormPage } from "@/shell/FormPage";
import { BrandLogo } from "@/ui_kit/pictures/BrandLogo";
import { JoinBlock } from "../components/JoinBlock";
import { LoginForm } from "../components/LoginForm";
import { UserSessionController } from "../UserSessionController";

/** Where players log in. It closes once they are. */
export function LoginPage({ close }: PageProps<"LoginPage">) {
  useEffect(() => logAnalyticsEvent("login_form_screen_view"), []);
  useOnLoggedIn(() => close("loggedIn"));
  return (
    <FormPage title={translate("LOGIN.LOGIN_TITLE")} footer={<JoinBlock />}>
      {loginValues.showLoginLogo && (
        <View style={styles.logo}>
          <BrandLogo size={31} />
        </View>
      )}
      <LoginForm />
      <WalletLogin />
    </FormPage>
  );
}

/** At the moment itself: the page is taken away right after, before it could be drawn once more. */
function useOnLoggedIn(action: () => void) {
  const session = useController(UserSessionController);
  const act = useEffectEvent(action);
  useEffect(() => {
    const stop = session.addListener(() => {
      if (!session.isLoggedIn) return;
      stop();
      act();
    });
    return stop;
  }, [session]);
}

const styles = StyleSheet.create({
  logo: { alignItems: "flex-start", marginTop: 16, marginBottom: 32, marginHorizontal: 8 },
});
