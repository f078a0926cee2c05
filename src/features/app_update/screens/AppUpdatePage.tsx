/*
 * Shows what's new and lets the player update or go on with the old version. The checker's status
 * decides whether going on is allowed, and the update controller decides which body is shown: the
 * news with its buttons, or the download. Both bodies get the same `goOn`, or none if the update
 * is required. `goOn` is also handed to `update`, so the controller can lead on by itself.
 */
import { useContext, useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { siteConfig } from "@/core/config/siteConfig";
import { openUrl } from "@/core/links/openUrl";
import { translate } from "@/core/localization/translate";
import { openFirstPage } from "@/core/navigation/openPage";
import type { PageProps } from "@/core/navigation/PageProps";
import { watchBackButton } from "@/core/platform/watchBackButton";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { BrandLogo } from "@/ui_kit/pictures/BrandLogo";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { AppText } from "@/ui_kit/text/AppText";
import { HtmlText } from "@/ui_kit/text/HtmlText";
import { AppUpdateChecker } from "../AppUpdateChecker";
import { AppUpdateController } from "../AppUpdateController";
import { PackageDownload } from "../components/PackageDownload";

/**
 * Leads from an old version to the new one: at start-up in place of the main pages, or later over them.
 */
export function AppUpdatePage({ arguments: given, close }: PageProps<"AppUpdatePage">) {
  // Without arguments the page counts as the one at start-up, where going on opens the main pages
  // instead of closing this one.
  const isOverApp = given?.isOverApp ?? false;
  const update = usePageController(AppUpdateController, () => {});
  const isSelfUpdating = useNotifier(update, (controller) => controller.isSelfUpdating);
  const isRequired = useController(AppUpdateChecker, ({ status }) => status === "needUpdate");
  const goOn = () => (isOverApp ? close() : openFirstPage("MainNavigationPage"));

  // Disables the back button at start-up: there's no page to go back to.
  useEffect(() => (isOverApp ? undefined : watchBackButton(() => {})), [isOverApp]);

  // Both branches must leave out `onNotNow` for a required update: otherwise the player could get
  // past it as soon as the body changes.
  return (
    <View style={styles.page}>
      <Header />
      <HairlineDivider />
      {isSelfUpdating ? (
        <PackageDownload update={update} onNotNow={isRequired ? undefined : goOn} />
      ) : (
        <News
          onUpdate={() => update.update(goOn)}
          // The site can switch off the update button, but not "Not now" for a recommended update.
          onNotNow={isRequired ? undefined : goOn}
        />
      )}
    </View>
  );
}

/**
 * Adds the phone's top inset to the padding: with an inset of 24 it's 80. Without a provider the
 * context is null, and 56 remains.
 */
function Header() {
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <View style={[styles.header, { paddingTop: 56 + (insets?.top ?? 0) }]}>
      <BrandLogo size={32} />
      <AppText size="title" weight={600} role="heading" style={styles.title}>
        {translate("APP_UPDATE_SYSTEM.TIME_TO_UPDATE")}
      </AppText>
      <AppText size="title" weight={400} color="textSecondary">
        {translate("APP_UPDATE_SYSTEM.VERSION", { version: siteConfig().versions.current })}
      </AppText>
    </View>
  );
}

interface NewsProps {
  readonly onUpdate: () => void;
  /** Missing if the site no longer works with the old version. */
  readonly onNotNow?: () => void;
}

/**
 * A missing `onNotNow` does two things: it removes that button and puts the reason in the footer.
 * If the site has switched off the update button too, the caption is all the footer shows.
 */
function News({ onUpdate, onNotNow }: NewsProps) {
  const hasButton = siteConfig().versions.button.enabled;
  return (
    <>
      <ScrollView style={styles.news} contentContainerStyle={styles.text}>
        <HtmlText
          html={translate("APP_UPDATE_SYSTEM.INFO.BODY", undefined, false)}
          color="textPrimary"
          onLink={openUrl}
        />
      </ScrollView>
      <PageFooter caption={onNotNow ? undefined : translate("APP_UPDATE_SYSTEM.REQUIRED")}>
        {onNotNow && (
          <CustomButton
            style="grey"
            text={translate("APP_UPDATE_SYSTEM.NOT_NOW_BUTTON")}
            onTap={onNotNow}
          />
        )}
        {hasButton && (
          <CustomButton
            style="secondary"
            text={translate("APP_UPDATE_SYSTEM.UPDATE_BUTTON")}
            allowsRapidTaps={false}
            onTap={onUpdate}
          />
        )}
      </PageFooter>
    </>
  );
}

/**
 * `news` takes the height that header and footer leave, so a long text scrolls and the buttons
 * stay in view.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { alignItems: "center", paddingBottom: 16 },
  title: { marginTop: 16 },
  news: { flex: 1 },
  text: { paddingHorizontal: 8, paddingVertical: 16 },
});
