import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { useKeyboardAwareScroll } from "@/ui_kit/fields/useKeyboardAwareScroll";
import { AppText } from "@/ui_kit/text/AppText";
import { PlayersOnly } from "./PlayersOnly";

interface Props {
  readonly title: string;
  /** Explains the limit, break or exclusion: what it does, for how long, and what doesn't change. */
  readonly text: ReactNode;
  readonly children?: ReactNode;
  /** A `PageFooter`. */
  readonly actions?: ReactNode;
}

/** A page for limits, breaks and exclusions. It has no links or advertising that could distract. */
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
