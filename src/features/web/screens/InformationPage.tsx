import { useContext } from "react";
import { View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { PageProps } from "@/core/navigation/PageProps";
import { openHelpPage } from "@/core/navigation/pageOpeners";
import type { InformationPageKind } from "@/core/navigation/pages";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { MainAppBar } from "@/shell/app_bar/MainAppBar";
import { PageContent } from "@/ui_kit/states/PageContent";
import { EmbeddedWebContent } from "../components/EmbeddedWebContent";
import { TextSkeleton } from "../components/TextSkeleton";
import { InformationPageController } from "../content/InformationPageController";

const kinds: Readonly<Record<InformationPageKind, { slug: string; titleKey: string }>> = {
  privacyPolicy: { slug: "privacy_policy", titleKey: "CMS.SLUG_TITLES.PRIVACY_POLICY" },
  amlPolicy: { slug: "aml_policy", titleKey: "CMS.SLUG_TITLES.AML_POLICY" },
  termsAndConditions: {
    slug: "terms_and_conditions",
    titleKey: "CMS.SLUG_TITLES.TERMS_AND_CONDITIONS",
  },
};

/** One text of the site's editors: help, rules, policies. */
export function InformationPage({ arguments: page = {} }: PageProps<"InformationPage">) {
  const kind = page.kind && kinds[page.kind];
  const load = (text: InformationPageController) => text.load(kind?.slug ?? page.slug ?? "");
  const controller = usePageController(InformationPageController, load);
  const status = useNotifier(controller, ({ text }) => text.status);
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <>
      <MainAppBar title={kind ? translate(kind.titleKey) : page.title} />
      <PageContent
        status={status}
        isEmpty={controller.text.value === ""}
        skeleton={<TextSkeleton />}
        empty={{ drawing: "magnifier", title: translate("INFORMATION.EMPTY") }}
        onRetry={() => load(controller)}
      >
        <EmbeddedWebContent content={controller.text.value} onLink={openFromText} />
      </PageContent>
      <View style={{ height: insets?.bottom }} />
    </>
  );
}

/** What the texts about support and about breaks offer to do. */
function openFromText(address: string): boolean {
  if (address.includes("?action=openLiveChat")) openHelpPage();
  else if (/\?action=startSelfExclusion|nested=closeAccount/.test(address)) {
    openPage("PermanentExclusionInfoPage");
  } else return false;
  return true;
}
