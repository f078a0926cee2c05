/*
 * Lays one chat over the page, as a bordered panel or filling the screen, and loads its content
 * separately. ChatWidgetController decides whether it's shown; a hidden chat stays mounted,
 * covered and closed to touches, which preserves its conversation. The back button and the `close`
 * given to the page frame both end in the controller's `close`.
 */
import { useEffect, useState } from "react";
import { Animated, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { chatValues } from "@/core/brand/chatValues";
import { watchBackButton } from "@/core/platform/watchBackButton";
import { watchKeyboard } from "@/core/platform/watchKeyboard";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { BuildErrorPlaceholder } from "@/page_frame/BuildErrorPlaceholder";
import { PageFrameProvider } from "@/page_frame/PageFrame";
import { useLoaded } from "@/page_frame/useLoaded";
import { CoverableView } from "@/ui_kit/frames/CoverableView";
import { useEnterAnimation } from "@/ui_kit/motion/useEnterAnimation";
import { type ChatName, ChatWidgetController } from "../ChatWidgetController";
import { ChatSkeleton } from "./ChatSkeleton";
import { chats } from "./chats";

interface Props {
  readonly name: ChatName;
  /** The position of the panel's lower edge, from the top of the screen. */
  readonly bottom: number;
}

/** One chat. While it's hidden, its page stays as it is. */
export function ChatPanel({ name, bottom }: Props) {
  const colors = useAppTheme();
  const chat = useController(ChatWidgetController);
  // Also false while the chat is held, although it's still the controller's `current`.
  const isShown = useController(ChatWidgetController, (chat) => chat.showsTalk(name));
  const title = useController(ChatWidgetController, ({ content }) => content?.title);
  const insets = useSafeAreaInsets();
  const keyboardTop = useKeyboardTop();
  const arrival = useEnterAnimation(16, isShown);
  // The brand's setting affects the support chat alone; the others stay panels.
  const isWholePage = chatValues.fullPageSupportChat && name === "support";
  const top = insets.top + 22;
  // The panel ends at `bottom` or 8 above the keyboard, whichever is higher up. With `bottom` 700
  // and a top inset of 44, `top` is 66 and the height 634; a keyboard whose upper edge is at 500
  // reduces it to 492 - 66 = 426.
  const height = Math.min(bottom, keyboardTop - 8) - top;
  return (
    <Animated.View
      style={[
        isWholePage
          ? [StyleSheet.absoluteFill, { paddingBottom: insets.bottom }]
          : [styles.panel, { top, height, borderColor: colors.divider }],
        { backgroundColor: colors.pageBackground },
        arrival,
        !isShown && styles.hidden,
      ]}
      testID={`ChatPanel_${name}`}
    >
      <CoverableView isCovered={!isShown} style={styles.talk}>
        {isShown && <CloseOnBack />}
        <PageFrameProvider value={{ kind: "page", close: () => chat.close() }}>
          {isWholePage && <MainAppBar title={title} />}
          <BuildErrorPlaceholder where={`chat: ${name}`}>
            <Talk name={name} />
          </BuildErrorPlaceholder>
        </PageFrameProvider>
      </CoverableView>
    </Animated.View>
  );
}

function Talk({ name }: Pick<Props, "name">) {
  // Until the chat's component has loaded, the skeleton takes its place.
  const Content = useLoaded(chats.find((chat) => chat.name === name)?.loadTalk);
  return Content ? <Content /> : <ChatSkeleton />;
}

/**
 * Closes the chat on the back button. It mounts before the chat's page: if that page handles the button,
 * too, its handler is newer and comes first.
 */
function CloseOnBack() {
  // Rendered just while the chat is shown, so a hidden one leaves the back button to the page.
  const chat = useController(ChatWidgetController);
  useEffect(() => watchBackButton(() => chat.close()), [chat]);
  return null;
}

/**
 * Returns the keyboard's upper edge, measured from the top of the screen like `bottom`. Infinity
 * stands for no keyboard, so that Math.min then picks `bottom`.
 */
function useKeyboardTop(): number {
  const [top, setTop] = useState(Number.POSITIVE_INFINITY);
  useEffect(
    () =>
      watchKeyboard({
        onShown: setTop,
        onHidden: () => setTop(Number.POSITIVE_INFINITY),
      }),
    [],
  );
  return top;
}

/**
 * A hidden panel keeps its place over the page and would swallow touches without `pointerEvents:
 * "none"`.
 */
const styles = StyleSheet.create({
  panel: {
    position: "absolute",
    start: 16,
    end: 16,
    borderWidth: 1,
    borderRadius: 16,
    overflow: "hidden",
  },
  hidden: { pointerEvents: "none" },
  talk: { flex: 1 },
});
