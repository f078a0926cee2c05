/*
 * Builds the upload page: a notice and a line about the account on top, then a slot for each
 * document in the controller's list. Watching starts on mount, and the list's status decides what
 * PageContent shows. The list is used unfiltered and in its own order, so slots that haven't been
 * filled appear as well. The top part depends on the session's profile and stays visible while the
 * documents load or fail.
 */
import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { StatusLabel } from "@/ui_kit/messages/StatusLabel";
import { WalletListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { AppText } from "@/ui_kit/text/AppText";
import { VerificationController } from "../../VerificationController";
import { IdentityNotice } from "./IdentityNotice";
import { WantedDocument } from "./WantedDocument";

const textOf = (name: string) =>
  translate(`USER.USER_PAGE.DOCUMENTS.TAB.UPLOAD_DOCUMENTS.FRANCE.${name}`);

/** The documents that French law requires, each in an upload slot of its own. */
export function WantedDocuments() {
  const { watchDocuments, list: kept } = useController(VerificationController).documents;
  const status = useController(VerificationController, (it) => it.documents.list.status);
  // The kind of a document is its React key, so a kind may occur only once in this list.
  const documents = useController(VerificationController, (it) => it.documents.list.value);
  // Changes only the text on top. The slots stay for a verified player, since findSlotUse can
  // still leave the bank document open.
  const isVerified = useController(
    UserSessionController,
    ({ profile }) => profile.verification.isVerified,
  );
  useEffect(() => watchDocuments(), [watchDocuments]);
  return (
    <ScrollView contentContainerStyle={styles.list} keyboardShouldPersistTaps="handled">
      <View style={styles.top}>
        <IdentityNotice />
        {isVerified ? (
          <StatusLabel kind="done" text={textOf("VERIFIED_ACCOUNT")} />
        ) : (
          <AppText color="textSecondary" style={styles.words}>
            {textOf("INFO")}
          </AppText>
        )}
      </View>
      <PageContent
        status={status}
        isEmpty={documents.length === 0}
        skeleton={<WalletListSkeleton count={3} />}
        empty={{ drawing: "box", title: translate("VERIFICATION.NO_KINDS") }}
        onRetry={kept.load}
      >
        {documents.map((slot) => (
          <WantedDocument key={slot.kind} slot={slot} />
        ))}
      </PageContent>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1 },
  top: { gap: 16, paddingTop: 8, paddingHorizontal: 8 },
  words: { paddingHorizontal: 8 },
});
