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

/** The partner's own page, on which players of some brands log in and open their account. */
export function ExternalLoginPage({ close }: PageProps<"ExternalLoginPage">) {
  const insets = useContext(SafeAreaInsetsContext);
  const session = useController(UserSessionController);
  useOnLoggedIn(() => close());
  // Nobody here sees who types what there.
  useEffect(() => session.expectNewcomer(), [session]);
  // A login moves the partner's site. The trust in this page mustn't move with it.
  const [url] = useState(() => webPlaces.externalLoginUrl || partnerUrl("/login")?.href || "");
  // By their cookies, the site would log the last player in again, whoever comes now.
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
          // Whoever could change the page on its way could log the player in as anybody.
          page={{ url: isSecureAddress(url) ? url : "" }}
          onMessage={(name, message) => name === "authCallback" && takeLogin(message)}
          onNavigate={(address) => {
            const isPage = isWebAddress(address) || address.startsWith("about:");
            // The app of the player's bank, for one.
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
