/*
 * Shows the assistant's HTML in a web frame and turns its messages into a closing alert or a plain
 * close. A random word goes into the HTML and must come back as the name of a message, or the
 * message is ignored. The outcome sent with it then picks the ending, and an unknown outcome
 * leaves the page as it is.
 */
import { useContext, useState } from "react";
import { View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { webPlaces } from "@/core/config/webPlaces";
import { type AlertResult, showAlert } from "@/core/feedback/showAlert";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { partnerUrl } from "@/core/links/partnerUrl";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { generateUuidV4 } from "@/core/platform/generateUuidV4";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { WebPageContent } from "@/ui_kit/states/WebPageContent";
import { buildRgAssistantHtml } from "../limits/buildRgAssistantHtml";

const textOf = (key: string) => translate(`USER.USER_PAGE.DEPOSIT_LIMITS.${key}`);

/** What players read after the conversation with the assistant, by its result. */
const endings: Readonly<Record<string, { text: string; result?: AlertResult }>> = {
  success: { text: "DIALOG.SUCCESS", result: { outcome: "done" } },
  "needs-review": { text: "DIALOG.NEEDS_REVIEW", result: { outcome: "pending" } },
  error: { text: "DIALOG.ERROR" },
};

/** A third-party assistant that looks at a new deposit limit with the player. */
export function DepositLimitHelpCentrePage({
  arguments: { entranceCode, modalToken },
  close,
}: PageProps<"DepositLimitHelpCentrePage">) {
  const insets = useContext(SafeAreaInsetsContext);
  // A secret: pages opened from this one don't know it, so they can't send messages in its name.
  const [word] = useState(generateUuidV4);
  // A configured address comes first, then the origin of the partner's assistant address; `||`
  // also passes over an empty setting.
  const site = webPlaces.limitAssistantUrl || partnerUrl("/", "assistant")?.origin || "";
  const page = site
    ? { html: buildRgAssistantHtml({ site, word, entranceCode, token: modalToken }), baseUrl: site }
    : { url: "" };
  const end = (outcome: string) => {
    if (outcome === "skip") return close();
    // The outcome comes from a web page, so only own keys count. A plain lookup of "constructor"
    // would find a function inherited from Object.prototype and get past the check below.
    const ending = Object.hasOwn(endings, outcome) ? endings[outcome] : undefined;
    if (!ending) return;
    // An error has no `result`, so its alert is shown without one.
    showAlert(textOf(ending.text), {
      subtitle: textOf(`${ending.text}.SUB_TITLE`),
      result: ending.result,
      primaryAction: { label: textOf("DIALOG.OK"), style: "ok", onPressed: () => close() },
    });
  };
  return (
    <>
      <MainAppBar title={textOf("HELP_CENTER")} />
      <WebPageContent
        page={page}
        onMessage={(name, outcome) => name === word && end(String(outcome))}
        onOpenWindow={openOutsideLink}
      />
      <View style={{ height: insets?.bottom }} />
    </>
  );
}
