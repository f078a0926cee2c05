import { ScrollView, StyleSheet } from "react-native";
import { openUrl } from "@/core/links/openUrl";
import { EditorText } from "@/ui_kit/text/EditorText";

const textKey = "USER.USER_PAGE.DOCUMENTS.TAB.DOCUMENTS_TO_UPLOAD_INFO.DESCRIPTION";

/** Explains which documents are accepted, and what a photo must show. */
export const AcceptedDocuments = () => (
  <ScrollView contentContainerStyle={styles.text}>
    <EditorText textKey={textKey} onLink={(address) => openUrl(address)} />
  </ScrollView>
);

const styles = StyleSheet.create({ text: { paddingHorizontal: 8, paddingVertical: 16 } });
