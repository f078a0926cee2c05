/*
 * Shows one note in full from the arguments of its route: the title goes to the app bar, the
 * content to EmbeddedWebContent. The page requests nothing itself.
 */
import { StyleSheet, View } from "react-native";
import type { PageProps } from "@/core/navigation/PageProps";
import { EmbeddedWebContent } from "@/features/web/components/EmbeddedWebContent";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";

/** The whole text of a note on what is new. */
export function WhatsNewDetailsPage({
  arguments: { title, content },
}: PageProps<"WhatsNewDetailsPage">) {
  return (
    <View style={styles.page}>
      <MainAppBar title={title} />
      <EmbeddedWebContent content={content} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
