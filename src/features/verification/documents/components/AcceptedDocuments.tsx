import { ScrollView, StyleSheet } from "react-native";
import { openUrl } from "@/core/links/openUrl";
import { EditorText } from "@/ui_kit/text/EditorText";

const textKey = "USER.USER_PAGE.DOCUMENTS.TAB.DOCUMENTS_TO_UPLOAD_INFO.DESCRIPTION";

/** Which documents prove what, and what a picture must show. */
export const AcceptedDocuments = () => (
  <ScrollView contentContainerStyle={styles.text}>
    <EditorText textKey={textKey} onLink={(address) => openUrl(address)} />
  </ScrollView>
);

const styles = StyleSheet.create({ text: { paddingHorizontal: 8, paddingVertical: 16 } });
