import { type ReactNode, useContext } from "react";
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { runningPlatform } from "@/core/platform/runningPlatform";
import { MainAppBar } from "./app_bar/MainAppBar";

interface Props {
  readonly title: string;
  readonly children: ReactNode;
  /** At the bottom of the screen, however short the form is. */
  readonly footer?: ReactNode;
}

/** A page to fill in: it scrolls, and the keyboard hides nothing of it. */
export function FormPage({ title, children, footer }: Props) {
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <KeyboardAvoidingView
      behavior="padding"
      // An iPhone's scroll view makes room for the keyboard by itself.
      enabled={runningPlatform === "android"}
      style={styles.page}
    >
      <MainAppBar title={title} />
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: 12 + (insets?.bottom ?? 0) }]}
      >
        <View>{children}</View>
        {footer}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: {
    flexGrow: 1,
    justifyContent: "space-between",
    paddingHorizontal: 8,
    paddingTop: 16,
  },
});
