/*
 * Shows a bank's page between the app bar and a spacer as high as the bottom inset. Each
 * navigation is put to decideBankPageNavigation, along with the outside hosts and a callback that
 * closes the page and hands the address to BankRegistrationController. Windows that the page wants
 * to open go to openOutsideLink instead.
 */
import { useContext } from "react";
import { View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { webPlaces } from "@/core/config/webPlaces";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { translate } from "@/core/localization/translate";
import { registrationUserAgent } from "@/core/platform/registrationUserAgent";
import { useController } from "@/core/state/useController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { WebPageContent } from "@/ui_kit/states/WebPageContent";
import { BankRegistrationController } from "../../web/BankRegistrationController";
import { decideBankPageNavigation } from "../../web/decideBankPageNavigation";

interface Props {
  readonly url: string;
  /** Hosts whose pages open in the phone's browser. */
  readonly outside?: readonly string[];
  readonly close: () => void;
}

/**
 * A bank's web page on which new players identify themselves, if needed with documents and the camera.
 */
export function BankPage({ url, outside = [], close }: Props) {
  // The context is null without a provider, where the library's own hook would throw. The spacer
  // then has no height and takes no room.
  const insets = useContext(SafeAreaInsetsContext);
  const bank = useController(BankRegistrationController);
  // Closes the page first, so what finish does with the address comes after the call to close.
  const onReturn = (address: string) => {
    close();
    bank.finish(address);
  };
  // The URL constructor throws on text it can't parse, so that case is caught beforehand and
  // leaves just the configured hosts.
  const ownHosts = URL.canParse(url) ? [new URL(url).host] : [];
  return (
    <>
      <MainAppBar title={translate("REGISTRATION.TITLE")} />
      <WebPageContent
        page={{ url }}
        hosts={[...ownHosts, ...webPlaces.bankRegistration]}
        allowsCamera
        userAgent={registrationUserAgent()}
        onNavigate={(address, isMainFrame) =>
          decideBankPageNavigation(address, isMainFrame, { outside, onReturn })
        }
        onOpenWindow={openOutsideLink}
      />
      <View style={{ height: insets?.bottom }} />
    </>
  );
}
