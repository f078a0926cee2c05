/*
 * Lists the player's sent documents from the verification controller's shared list. An effect
 * starts watching that list when the component mounts, and the selectors render it again as status
 * and value change. The value also goes through listSentDocuments, so the page can be empty
 * although the shared list isn't. Pulling down and the retry button both call the same load.
 */
import { useEffect, useMemo } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { PullToRefresh } from "@/ui_kit/frames/PullToRefresh";
import { WalletListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { VerificationController } from "../../VerificationController";
import { listSentDocuments } from "../VerificationDocument";
import { SentDocumentRow } from "./SentDocumentRow";

/** The documents that the player has sent, with the state of their review. */
export function SentDocuments() {
  const { watchDocuments, list: kept } = useController(VerificationController).documents;
  // The pull-to-refresh spinner needs both "loading" and at least one row. During a first load
  // there are no rows yet, and PageContent gets the status and the skeleton instead.
  const status = useController(VerificationController, (it) => it.documents.list.status);
  const documents = useController(VerificationController, (it) => it.documents.list.value);
  const sent = useMemo(() => listSentDocuments(documents), [documents]);
  // What watchDocuments returns becomes the effect's cleanup, which React runs on unmount.
  useEffect(() => watchDocuments(), [watchDocuments]);
  return (
    <ScrollView
      contentContainerStyle={styles.list}
      refreshControl={
        <PullToRefresh
          isRefreshing={status === "loading" && sent.length > 0}
          onRefresh={kept.load}
        />
      }
    >
      <PageContent
        status={status}
        isEmpty={sent.length === 0}
        skeleton={<WalletListSkeleton count={3} />}
        empty={{
          drawing: "box",
          title: translate("USER.USER_PAGE.DOCUMENTS.TAB.UPLOADED_DOCUMENTS.EMPTY.TITLE"),
        }}
        onRetry={kept.load}
      >
        {sent.map((document, index) => (
          <SentDocumentRow key={document.id ?? `${document.kind} ${index}`} document={document} />
        ))}
      </PageContent>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ list: { flexGrow: 1 } });
