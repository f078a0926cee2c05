/*
 * Lets a player upload identity documents and, if the site's configuration says so, see those
 * already sent and those that are accepted. `DocumentsPage` waits for the profile, then mounts
 * `Tabs` anew for each player. `Tabs` chooses the tabs and their content, and also reacts to
 * `providers.isWanted`: it scrolls to the identity checks once and then clears that flag.
 */
import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { verificationValues } from "@/core/brand/verificationValues";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { useTabIndex } from "@/core/navigation/useTabIndex";
import { useController } from "@/core/state/useController";
import { after } from "@/core/time/timers";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { scrollFieldIntoView } from "@/ui_kit/fields/useKeyboardAwareScroll";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { TextTabs } from "@/ui_kit/tabs/TextTabs";
import { AcceptedDocuments } from "../documents/components/AcceptedDocuments";
import { DocumentForm } from "../documents/components/DocumentForm";
import { SentDocuments } from "../documents/components/SentDocuments";
import { WantedDocuments } from "../documents/components/WantedDocuments";
import { VerificationController } from "../VerificationController";

/** In ms, the duration of the page's opening animation. */
const wayIn = 300;

/** Where players upload the documents that verify their identity. */
export function DocumentsPage() {
  const playerId = useController(UserSessionController, (session) => session.playerId);
  const isKnown = useController(UserSessionController, (session) => session.isProfileLoaded);
  return (
    <View style={styles.page}>
      <MainAppBar title={translate("USER.USER_PAGE.DOCUMENTS.TITLE")} />
      <PlayersOnly>
        {/* The key clears the form for the next player. */}
        {isKnown && <Tabs key={playerId} />}
      </PlayersOnly>
    </View>
  );
}

function Tabs() {
  const { downloadedDocuments, documentsToUploadInfo } =
    siteConfig().options.userProfileSettings.documents.tabs;
  // The upload tab comes first, so index 0 is fixed. The others shift: if only
  // `documentsToUploadInfo` is on, it has index 1, otherwise 2. That's why the content below
  // compares keys and not numbers.
  const tabs = [
    "UPLOAD_DOCUMENTS",
    ...(downloadedDocuments ? ["UPLOADED_DOCUMENTS"] : []),
    ...(documentsToUploadInfo ? ["DOCUMENTS_TO_UPLOAD_INFO"] : []),
  ];
  const [index, setIndex] = useTabIndex("documentsIndex", tabs.length);
  const { providers } = useController(VerificationController);
  const isCheckWanted = useController(VerificationController, (it) => it.providers.isWanted);
  // Goes to `DocumentForm` alone. With the French flow it stays null, and the effect below clears
  // the flag without scrolling.
  const checks = useRef<View>(null);
  // Scrolls only after the opening animation. If the page is unmounted before that, the returned
  // cleanup cancels the timer and the flag stays set for the next visit. Clearing the flag runs
  // the effect once more, which then returns at once.
  useEffect(() => {
    if (!isCheckWanted) return;
    return after(wayIn, () => {
      if (checks.current) scrollFieldIntoView(checks.current);
      providers.setWanted(false);
    });
  }, [isCheckWanted, providers]);
  return (
    <>
      {tabs.length > 1 && (
        <View>
          <TextTabs
            tabs={tabs.map((key) => ({
              key,
              label: translate(`USER.USER_PAGE.DOCUMENTS.TAB.${key}.TITLE`),
            }))}
            selectedIndex={index}
            onSelected={setIndex}
          />
          <HairlineDivider />
        </View>
      )}
      {/* Stays mounted, so that the picked file isn't lost. */}
      <View style={index === 0 ? styles.page : styles.hidden}>
        {verificationValues.hasFrenchDocumentFlow ? (
          <WantedDocuments />
        ) : (
          <DocumentForm checks={checks} />
        )}
      </View>
      {tabs[index] === "UPLOADED_DOCUMENTS" && <SentDocuments />}
      {tabs[index] === "DOCUMENTS_TO_UPLOAD_INFO" && <AcceptedDocuments />}
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, hidden: { display: "none" } });
