import { useContext } from "react";
import { View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { isWebAddress } from "@/core/links/isWebAddress";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { translate } from "@/core/localization/translate";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { WebPageContent } from "@/ui_kit/states/WebPageContent";
import { type CheckEnd, findCheckEnd } from "../waysBack";

interface Props {
  readonly url: string;
  readonly close: (end?: CheckEnd) => void;
}

/** A provider's page. It closes once it leads back to the app. */
export function ProviderFrame({ url, close }: Props) {
  const paddingBottom = useContext(SafeAreaInsetsContext)?.bottom;
  const mayGo = (address: string, isMainFrame: boolean) => {
    // Frames within the page must not end the check.
    if (!isMainFrame) return true;
    const end = findCheckEnd(address);
    if (end) close(end);
    else if (isWebAddress(address) || address === "about:blank") return true;
    // A link to another app, such as that of the player's bank, where they confirm the check.
    else openOutsideLink(address);
    return false;
  };
  return (
    <>
      <MainAppBar title={translate("VERIFICATION.CHECK_TITLE")} />
      <View style={{ flex: 1, paddingBottom }}>
        <WebPageContent
          page={{ url }}
          allowsCamera
          wantsPhotos
          onNavigate={mayGo}
          onOpenWindow={(address) => mayGo(address, true) && openOutsideLink(address)}
        />
      </View>
    </>
  );
}
