/*
 * Lays out a tab as a scrolling part, with heading, policy and fields, and a fixed part below it
 * for `actions`. The two are siblings in a fragment, so the parent has to give them a column with
 * a bounded height.
 */
import type { ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useKeyboardAwareScroll } from "@/ui_kit/fields/useKeyboardAwareScroll";
import { AppText } from "@/ui_kit/text/AppText";
import { TextWithHelp } from "./TextWithHelp";

interface Props {
  readonly header: string;
  readonly policy: string;
  readonly children: ReactNode;
  /** A `PageFooter`: it stays where it is while the tab scrolls. */
  readonly actions?: ReactNode;
}

/** The layout of a tab of limits: an explanation, then the fields. */
export function LimitsPolicyHeader({ header, policy, children, actions }: Props) {
  // Spread first into the `ScrollView`, so the props written after it win if names collide. With
  // taps "handled", a button pressed while the keyboard is open reacts to that first tap.
  const form = useKeyboardAwareScroll();
  return (
    <>
      <ScrollView
        {...form}
        keyboardShouldPersistTaps="handled"
        style={styles.page}
        contentContainerStyle={styles.content}
      >
        <AppText size="title" weight={600} role="heading" style={styles.heading}>
          {header}
        </AppText>
        <TextWithHelp text={policy} color="textSecondary" style={styles.policy} />
        {children}
      </ScrollView>
      {actions}
    </>
  );
}

/**
 * The content's padding of 8 plus their own 8 puts heading and policy 16 from the edge; the
 * children start at 8 and add what they need.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingHorizontal: 8, paddingVertical: 16 },
  heading: { paddingHorizontal: 8, marginBottom: 4 },
  policy: { paddingHorizontal: 8, marginBottom: 16 },
});
