import { useContext, useEffect, useState } from "react";
import { View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import type { Json } from "@/core/backend/protocol";
import { setSiteConfig, withBaseHost } from "@/core/config/siteConfig";
import { webPlaces } from "@/core/config/webPlaces";
import { isSecureAddress } from "@/core/links/isSecureAddress";
import { isWebAddress } from "@/core/links/isWebAddress";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { partnerUrl } from "@/core/links/partnerUrl";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { WebPageSkeleton } from "@/ui_kit/skeletons/accountSkeletons";
import { WebPageContent } from "@/ui_kit/states/WebPageContent";
import { BrowsingDataController } from "../BrowsingDataController";
import { useOnLoggedIn } from "../components/useOnLoggedIn";
import { readExternalLogin } from "../readExternalLogin";
import { UserSessionController } from "../UserSessionController";

/** The partner's own page for login and registration, which some brands use. */
export function ExternalLoginPage({ close }: PageProps<"ExternalLoginPage">) {
  const insets = useContext(SafeAreaInsetsContext);
  const session = useController(UserSessionController);
  useOnLoggedIn(() => close());
  // Somebody else than the remembered player may log in on this page, and the app can't see that.
  useEffect(() => session.expectNewcomer(), [session]);
  // Kept in state: a login changes the host of the partner's site, and this page must not follow it.
  const [url] = useState(() => webPlaces.externalLoginUrl || partnerUrl("/login")?.href || "");
  // With the last player's cookies, the site would log them in again.
  const mustWait = useController(
    BrowsingDataController,
    ({ isClearingOthers }) => isClearingOthers,
  );
  const takeLogin = (message: Json | undefined) => {
    const login = readExternalLogin(message);
    if (!login) return;
    setSiteConfig(withBaseHost(login.host));
    session.loginWithToken(login.session);
    close();
  };
  return (
    <>
      <MainAppBar title={translate("LOGIN.LOGIN_TITLE")} />
      {mustWait ? (
        <WebPageSkeleton />
      ) : (
        <WebPageContent
          // HTTPS only: whoever could change the page in transit could log the player in to any account.
          page={{ url: isSecureAddress(url) ? url : "" }}
          onMessage={(name, message) => name === "authCallback" && takeLogin(message)}
          onNavigate={(address) => {
            const isPage = isWebAddress(address) || address.startsWith("about:");
            // A link to another app, such as that of the player's bank.
            if (!isPage) openOutsideLink(address);
            return isPage;
          }}
          onOpenWindow={openOutsideLink}
        />
      )}
      <View style={{ height: insets?.bottom }} />
    </>
  );
}
