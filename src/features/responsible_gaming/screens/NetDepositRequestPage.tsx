import { useContext } from "react";
import { View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { isWebAddress } from "@/core/links/isWebAddress";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { WebPageContent } from "@/ui_kit/states/WebPageContent";

/** The page of the player's bank, where they confirm or raise their limit on net deposits. */
export function NetDepositRequestPage({ arguments: { url } }: PageProps<"NetDepositRequestPage">) {
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <>
      <MainAppBar title={translate("USER.USER_PAGE.NET_DEPOSIT_LIMITS.REQUEST_BUTTON")} />
      <WebPageContent
        page={{ url }}
        onNavigate={(address, isMainFrame) => {
          // Some banks continue in their own app.
          if (isMainFrame && !isWebAddress(address)) openOutsideLink(address);
          return true;
        }}
        onOpenWindow={openOutsideLink}
      />
      <View style={{ height: insets?.bottom }} />
    </>
  );
}
