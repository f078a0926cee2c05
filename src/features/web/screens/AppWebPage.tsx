import { useContext } from "react";
import { View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import type { PageProps } from "@/core/navigation/PageProps";
import { defaultWebUserAgent } from "@/core/platform/defaultWebUserAgent";
import { openExternalUrl } from "@/core/platform/openExternalUrl";
import { AppBarAccountArea } from "@/shell/app_bar/AppBarAccountArea";
import { MainAppBar } from "@/shell/app_bar/MainAppBar";
import { WebPageContent } from "@/ui_kit/states/WebPageContent";

/** A page of the partner's web site. */
export function AppWebPage({ arguments: { title, url } }: PageProps<"AppWebPage">) {
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <>
      <MainAppBar title={title} actions={<AppBarAccountArea kind="casino" />} />
      <WebPageContent
        page={{ url }}
        isTransparent
        userAgent={defaultWebUserAgent}
        onNavigate={leadOut}
      />
      <View style={{ height: insets?.bottom }} />
    </>
  );
}

/** A telephone number or an e-mail address belongs to another app. Everything else loads. */
function leadOut(url: string) {
  const isForOthers = /^(?:tel|mailto):/i.test(url);
  if (isForOthers) openExternalUrl(url);
  return !isForOthers;
}
