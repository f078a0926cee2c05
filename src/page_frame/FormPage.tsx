import { type ComponentProps, type ReactNode, useContext } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { useKeyboardAwareScroll } from "@/ui_kit/fields/useKeyboardAwareScroll";
import { FabAwareFooter, useFabInset } from "@/ui_kit/frames/FabFrame";
import { usePageAboveKeyboard } from "@/ui_kit/frames/KeyboardDock";
import { StepBar } from "@/ui_kit/frames/StepBar";
import { MainAppBar } from "./app_bar/MainAppBar";

interface BodyProps {
  readonly children: ReactNode;
  /** At the bottom of the screen, however short the form is. */
  readonly footer?: ReactNode;
  /** A `PageFooter`: it stays in place while the form scrolls, and moves above the keyboard. */
  readonly actions?: ReactNode;
}

interface Props extends BodyProps {
  readonly title: string;
  /** The progress bar of a form in several steps. Each step starts scrolled to the top. */
  readonly steps?: ComponentProps<typeof StepBar>;
  /** A `LogOutButton` in place of the back button, for forms that players have to complete. */
  readonly exit?: ReactNode;
  /** Called after the app bar's back button has closed the page. */
  readonly onBack?: () => void;
}

/** A page to fill in: it scrolls, and keeps its fields above the keyboard. */
export function FormPage({ title, steps, exit, onBack, ...body }: Props) {
  return (
    <View style={styles.page}>
      <MainAppBar
        title={title}
        leading={exit ? <View style={styles.edge} /> : undefined}
        onBack={onBack}
        actions={exit}
      />
      {steps && <StepBar {...steps} />}
      <FormBody key={steps?.current} {...body} />
      {body.actions && <FabAwareFooter>{body.actions}</FabAwareFooter>}
    </View>
  );
}

/** The scroll view of a form, for pages that have more than one. */
export function FormBody({ children, footer, actions }: BodyProps) {
  const insets = useContext(SafeAreaInsetsContext);
  const form = useKeyboardAwareScroll();
  const fabInset = useFabInset();
  const isAboveKeyboard = usePageAboveKeyboard();
  const edge = actions || isAboveKeyboard ? 0 : (insets?.bottom ?? 0);
  return (
    <ScrollView
      {...form}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, { paddingBottom: (fabInset || 12) + edge }]}
    >
      <View style={styles.form}>{children}</View>
      {footer}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  edge: { width: 16 },
  content: { flexGrow: 1, paddingHorizontal: 8, paddingTop: 16 },
  form: { flexGrow: 1 },
});
