/*
 * Draws a page's title and optional action in one of two ways, chosen by the `kind` of the
 * surrounding page frame. A sheet gets a `SheetHeader`, which is handed the frame's `close`;
 * anything else gets a `MainAppBar`, which reads the frame by itself.
 */
import { Animated, StyleSheet } from "react-native";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { type HeaderAction, SheetHeader } from "@/ui_kit/frames/SheetHeader";
import { useMotion } from "@/ui_kit/motion/useMotion";
import { AppText } from "@/ui_kit/text/AppText";
import { MainAppBar } from "./app_bar/MainAppBar";
import { usePageFrame } from "./PageFrame";

interface Props {
  readonly title: string;
  /** One word, such as "Reset". */
  readonly action?: HeaderAction;
  /** Only used on a sheet. */
  readonly testIDs?: { readonly title?: string; readonly close?: string };
}

/** The top of a page that may also be opened on a sheet. */
export function PageHeader({ title, action, testIDs }: Props) {
  const { kind, close } = usePageFrame();
  // Called before the early return for sheets, as React needs the same hooks in each render.
  const shown = useMotion(action ? 1 : 0);
  // The action drops into the bar from 48 above its place: a motion value of 0.5 puts it at -24,
  // and 1 at 0.
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [-48, 0] });
  if (kind === "sheet") {
    return (
      <SheetHeader
        title={title}
        onClose={close}
        action={action}
        testID={testIDs?.title}
        closeTestID={testIDs?.close}
      />
    );
  }
  return (
    <MainAppBar
      title={title}
      actions={
        action && (
          <Animated.View style={{ transform: [{ translateY }] }}>
            <CustomTapArea onTap={action.onTap} testID={action.testID} style={styles.action}>
              <AppText size="title" weight={600} color="accentLink">
                {action.text}
              </AppText>
            </CustomTapArea>
          </Animated.View>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  action: { height: 44, justifyContent: "center", paddingHorizontal: 16 },
});
