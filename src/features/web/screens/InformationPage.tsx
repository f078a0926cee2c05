/*
 * Loads a CMS text by its slug and shows it in one of two ways. Usually it's drawn here, in an
 * embedded frame whose links may lead to the chat or to the page about exclusion. If the page was
 * opened with support and the chat takes help pages, the loaded text goes to the chat instead and
 * this page draws nothing. The top route decides when that handover happens again.
 */
import { useContext, useEffect, useEffectEvent, useState, useSyncExternalStore } from "react";
import { View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { siteConfig } from "@/core/config/siteConfig";
import { isExclusionLink } from "@/core/links/isExclusionLink";
import { isHelpSupportLink, isSupportLink } from "@/core/links/isSupportLink";
import { translate } from "@/core/localization/translate";
import { closeRoute } from "@/core/navigation/closePage";
import { openPage, watchRoutes } from "@/core/navigation/openPage";
import type { PageProps } from "@/core/navigation/PageProps";
import type { InformationPageKind } from "@/core/navigation/pages";
import { readTopRoute } from "@/core/navigation/untilPageFocused";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { PageContent } from "@/ui_kit/states/PageContent";
import { EmbeddedWebContent } from "../components/EmbeddedWebContent";
import { TextSkeleton } from "../components/TextSkeleton";
import { buildEmbeddedHtmlDocument } from "../content/buildEmbeddedHtmlDocument";
import { InformationPageController } from "../content/InformationPageController";

const kinds: Readonly<Record<InformationPageKind, { slug: string; titleKey: string }>> = {
  privacyPolicy: { slug: "privacy_policy", titleKey: "CMS.SLUG_TITLES.PRIVACY_POLICY" },
  amlPolicy: { slug: "aml_policy", titleKey: "CMS.SLUG_TITLES.AML_POLICY" },
  termsAndConditions: {
    slug: "terms_and_conditions",
    titleKey: "CMS.SLUG_TITLES.TERMS_AND_CONDITIONS",
  },
};

/** A page of text from the CMS, such as help, rules or policies. */
export function InformationPage({ arguments: page = {} }: PageProps<"InformationPage">) {
  const kind = page.kind && kinds[page.kind];
  const title = kind ? translate(kind.titleKey) : page.title;
  // A known kind wins over a slug handed in. The first load and the retry both go through here, so
  // they ask for the same text.
  const load = (text: InformationPageController) => text.load(kind?.slug ?? page.slug ?? "");
  const controller = usePageController(InformationPageController, load);
  const status = useNotifier(controller, ({ text }) => text.status);
  const { chat } = controller;
  const colors = useAppTheme();
  const insets = useContext(SafeAreaInsetsContext);
  const content = controller.text.value;

  // Read once, on the first render, when this page has to be the top one. Read later, it could be
  // the route of a page above.
  const [route] = useState(readTopRoute);
  const isOnTop = () => readTopRoute() === route;
  const isSeen = useSyncExternalStore(watchRoutes, isOnTop, isOnTop);
  const isForChat = page.withSupport === true && chat.takesHelpPages;
  // As an effect event it sees the latest content, colours and title, yet a change of theme alone
  // doesn't open the chat again. The content is set before the chat opens. The callback closes
  // this page's route, as an empty page would otherwise be left behind.
  const handOver = useEffectEvent(() => {
    chat.setContent(buildEmbeddedHtmlDocument({ content }, colors), title ?? "");
    chat.open("support", () => route && closeRoute(route));
  });
  // Shows this page's text in the support chat. Other help pages replace it there with theirs, so it's
  // set again when the player comes back to this page.
  useEffect(() => {
    if (isForChat && isSeen && status === "loaded") handOver();
  }, [isForChat, isSeen, status]);
  // Stands below all hooks, whose number must not change between renders. Until the text has
  // loaded, the skeleton or the retry still shows here.
  if (isForChat && status === "loaded") return null;

  const isHelp = page.slug === siteConfig().cms.pages.support;
  const openFromText = (address: string) => {
    // The help page has a link test of its own. True means that the link was dealt with here;
    // false leaves it to the embedded content.
    if (isHelp ? isHelpSupportLink(address) : isSupportLink(address)) chat.askSupport();
    else if (isExclusionLink(address)) openPage("PermanentExclusionInfoPage");
    else return false;
    return true;
  };
  return (
    <>
      <MainAppBar title={title} />
      <PageContent
        status={status}
        isEmpty={content === ""}
        skeleton={<TextSkeleton />}
        empty={{ drawing: "magnifier", title: translate("INFORMATION.EMPTY") }}
        onRetry={() => load(controller)}
      >
        <EmbeddedWebContent
          content={content}
          onLink={openFromText}
          testID="InformationDetailPage_InAppWebView"
        />
      </PageContent>
      <View style={{ height: insets?.bottom }} />
    </>
  );
}
