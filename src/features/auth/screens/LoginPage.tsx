import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { loginValues } from "@/core/brand/loginValues";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { WalletLogin } from "@/features/wallet/login/components/WalletLogin";
import { FormPage } from "@/shell/FormPage";
import { BrandLogo } from "@/ui_kit/pictures/BrandLogo";
import { JoinBlock } from "../components/JoinBlock";
import { LoginForm } from "../components/LoginForm";
import { useOnLoggedIn } from "../components/useOnLoggedIn";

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

const styles = StyleSheet.create({
  logo: { alignItems: "flex-start", marginTop: 16, marginBottom: 32, marginHorizontal: 8 },
});
