/*
 * Lists the offered chats as entries that move in above the floating button. A tap hands the entry
 * to useOpenChat, along with the page on which the floating button was last tapped. Opening a chat
 * resets `isMenuOpen` in ChatWidgetController, so the entries don't close the menu themselves.
 */
import { useEffect } from "react";
import { Animated, StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { watchBackButton } from "@/core/platform/watchBackButton";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { useFloatingShadow } from "@/ui_kit/frames/useFloatingShadow";
import { useEnterAnimation } from "@/ui_kit/motion/useEnterAnimation";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { ChatWidgetController } from "../ChatWidgetController";
import { type Chat, readOfferedChats } from "./chats";
import { useOpenChat } from "./useOpenChat";

interface Props {
  /** The distance from the screen's lower edge. */
  readonly bottom: number;
}

/** The chats to choose from, above the floating button. */
export function ChatMenu({ bottom }: Props) {
  const chat = useController(ChatWidgetController);
  // The effect returns what watchBackButton returns, so React stops the watching when the menu
  // unmounts.
  useEffect(() => watchBackButton(() => chat.close()), [chat]);
  return (
    <Animated.View style={[styles.menu, { bottom }, useEnterAnimation(16)]}>
      {readOfferedChats().map((entry) => (
        <MenuEntry key={entry.name} entry={entry} />
      ))}
    </Animated.View>
  );
}

function MenuEntry({ entry }: { readonly entry: Chat }) {
  const { toastFill: backgroundColor } = useAppTheme();
  const shadow = useFloatingShadow();
  const chat = useController(ChatWidgetController);
  const open = useOpenChat();
  // `place` is read at the tap and not while rendering, because `setButton` doesn't notify and a
  // rendered value could be out of date.
  return (
    <CustomTapArea
      onTap={() => open(entry, chat.button.place)}
      style={[styles.entry, shadow, { backgroundColor }]}
      testID={`MainChatFab_${entry.name}`}
    >
      <AppText weight={600} maxFontSizeMultiplier={1.2}>
        {translate(entry.title)}
      </AppText>
      <AppIcon name={entry.icon} />
    </CustomTapArea>
  );
}

/**
 * The icon ends 20 from the screen's edge: 8 from the menu and 12 from the entry. `start` and
 * `end` follow the writing direction, so the menu is mirrored where text runs from right to left.
 */
const styles = StyleSheet.create({
  menu: { position: "absolute", end: 8, gap: 8, alignItems: "flex-end" },
  // Aligns the icon with the floating button's.
  entry: {
    height: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: 16,
    paddingStart: 16,
    paddingEnd: 12,
    borderRadius: 16,
  },
});
