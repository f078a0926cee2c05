import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { useKeyboardAwareScroll } from "@/ui_kit/fields/useKeyboardAwareScroll";
import { AppText } from "@/ui_kit/text/AppText";
import { PlayersOnly } from "./PlayersOnly";

interface Props {
  readonly title: string;
  /** What happens, for how long, and what stays. */
  readonly text: ReactNode;
  readonly children?: ReactNode;
  /** A `PageFooter`. */
  readonly actions?: ReactNode;
}

/** A page on which players protect themselves. Nothing on it leads elsewhere, or sells. */
export const ProtectionPage = ({ title, ...content }: Props) => (
  <View style={styles.page}>
    <MainAppBar title={title} />
    <PlayersOnly>
      <Content {...content} />
    </PlayersOnly>
  </View>
);

function Content({ text, children, actions }: Omit<Props, "title">) {
  const form = useKeyboardAwareScroll();
  return (
    <>
      <ScrollView
        {...form}
        keyboardShouldPersistTaps="handled"
        style={styles.page}
        contentContainerStyle={styles.content}
      >
        <AppText color="textSecondary" style={styles.text}>
          {text}
        </AppText>
        {children}
      </ScrollView>
      {actions}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingBottom: 16 },
  text: { padding: 16 },
});
