/*
 * Shows one promotion's content with a footer for joining, leaving and the legal warning.
 * PromotionDetailsController loads it by the id from the page's arguments, and
 * PromotionsController knows whether the player takes part. The two meet in the promotion's code,
 * which the footer passes to the button. A promotion that is over leads to an empty state with a
 * way to the other promotions.
 */
import { useContext } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { openPromotionsPage } from "@/core/navigation/pageOpeners";
import { returnToPage } from "@/core/navigation/returnTo";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { EmbeddedWebContent } from "@/features/web/components/EmbeddedWebContent";
import { TextSkeleton } from "@/features/web/components/TextSkeleton";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { StatusLabel } from "@/ui_kit/messages/StatusLabel";
import { PageContent } from "@/ui_kit/states/PageContent";
import { OptInButton } from "../components/OptInButton";
import { PromotionDetailsController } from "../PromotionDetailsController";
import { PromotionsController } from "../PromotionsController";

/** What a promotion is about, and the way to take part. */
export function PromotionDetailsPage({
  arguments: page,
  close,
}: PageProps<"PromotionDetailsPage">) {
  // Used for the first load and for the retry, so both ask for the same id.
  const load = (details: PromotionDetailsController) => details.load(page.promotionId);
  const details = usePageController(PromotionDetailsController, load);
  // `undefined` while loading, after a failure and if the promotion is over. PageContent needs the
  // status as well to tell these apart.
  const promotion = useNotifier(details, ({ promotion }) => promotion.value);
  const status = useNotifier(details, ({ promotion }) => promotion.status);
  const insets = useContext(SafeAreaInsetsContext);
  const hasWarning = useNotifier(details, ({ hasWarning }) => hasWarning);
  // Also empty until the promotion has loaded, so no button to join appears before its code is
  // known.
  const code = promotion?.optIn ?? "";
  // This page closes first. Then an open list of promotions is returned to, and a new one is
  // opened only if returnToPage reports that it couldn't.
  const showOthers = () => {
    close();
    if (!returnToPage("PromotionsPage")) openPromotionsPage();
  };
  // The footer appears for a code or a warning: with an empty code and a warning it has the
  // caption but no button. With neither, a blank view as high as the bottom inset keeps the
  // content off the screen's edge.
  return (
    <View style={styles.page}>
      <MainAppBar actions={<AppBarAccountArea kind="sport" />} />
      <View style={styles.page}>
        <PageContent
          status={status}
          isEmpty={promotion === undefined}
          skeleton={<TextSkeleton />}
          empty={{
            drawing: "gift",
            title: translate("PROMOTIONS.GONE.TITLE"),
            text: translate("PROMOTIONS.GONE.TEXT"),
            action: { text: translate("PROMOTIONS.GONE.OTHERS"), onTap: showOthers },
          }}
          onRetry={() => load(details)}
        >
          {promotion && (
            <View testID="PromotionDetailsPage_EmbeddedWebContent" style={styles.page}>
              <EmbeddedWebContent
                content={promotion.content}
                title={promotion.title}
                imageUrl={promotion.src}
              />
            </View>
          )}
        </PageContent>
      </View>
      {code !== "" || hasWarning ? (
        <PromotionFooter code={code} hasWarning={hasWarning} />
      ) : (
        <View style={{ height: insets?.bottom }} />
      )}
    </View>
  );
}

interface FooterProps {
  /** The promotion's code; empty if players don't have to join. */
  readonly code: string;
  /**
   * Whether the caption with the minimum age is shown; it doesn't depend on the code.
   */
  readonly hasWarning: boolean;
}

/** The footer of a promotion: the button to join or leave, and the legal warning. */
function PromotionFooter({ code, hasWarning }: FooterProps) {
  // Hooks must run at every render, so this one is called for an empty code too. It's false then,
  // and the label stays away.
  const takesPart = useController(PromotionsController, (all) => all.takesPart(code));
  // The translation takes its placeholders as text, so an age of 21 is passed as "21".
  const age = String(siteConfig().partner.minAgeUser);
  return (
    <PageFooter
      sum={
        takesPart ? (
          <StatusLabel kind="done" text={translate("PROMOTIONS.TAKES_PART")} />
        ) : undefined
      }
      caption={
        hasWarning ? translate("WARNING_TEXTS.RISKS_AND_RESPONSIBILITY", { age }) : undefined
      }
    >
      {code !== "" && <OptInButton code={code} />}
    </PageFooter>
  );
}

/**
 * Shared by the page, the area below the app bar and the frame of the web content. Each has to
 * fill its parent, which leaves the footer at the lower edge.
 */
const styles = StyleSheet.create({ page: { flex: 1 } });
