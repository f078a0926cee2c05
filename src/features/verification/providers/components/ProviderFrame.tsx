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

/** The page of somebody who finds out who the player is. It closes when that leads back to the app. */
export function ProviderFrame({ url, close }: Props) {
  const paddingBottom = useContext(SafeAreaInsetsContext)?.bottom;
  const mayGo = (address: string, isMainFrame: boolean) => {
    // What a part of the page shows is no step of the player's.
    if (!isMainFrame) return true;
    const end = findCheckEnd(address);
    if (end) close(end);
    else if (isWebAddress(address) || address === "about:blank") return true;
    // Banks have players confirm in an app of their own.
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
