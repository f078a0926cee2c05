import type { ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { SafeAreaProvider, useSafeAreaInsets } from "react-native-safe-area-context";
import { chatValues } from "@/core/brand/chatValues";
import { translate } from "@/core/localization/translate";
import { useModalFocus } from "@/core/platform/useModalFocus";
import { useController } from "@/core/state/useController";
import { CoverableView } from "@/ui_kit/frames/CoverableView";
import { ChatWidgetController } from "../ChatWidgetController";
import { ChatBarrier } from "./ChatBarrier";
import { ChatMenu } from "./ChatMenu";
import { ChatPanel } from "./ChatPanel";
import { RoundChatButton } from "./RoundChatButton";
import { useSupportAhead } from "./useSupportAhead";

/** All pages and, over them, the chats' menu and every chat opened since the last logout. */
export function PersistentChatHost({ children }: { readonly children: ReactNode }) {
  const coversPage = useController(ChatWidgetController, (chat) => chat.coversPage);
  const isNeeded = useController(
    ChatWidgetController,
    ({ talks, isMenuOpen }) => talks.length > 0 || isMenuOpen,
  );
  useSupportAhead();
  return (
    <>
      <CoverableView isCovered={coversPage} style={styles.pages}>
        {children}
      </CoverableView>
      <ChatBarrier />
      {isNeeded && (
        <SafeAreaProvider pointerEvents="box-none" style={styles.layer}>
          <Chats />
        </SafeAreaProvider>
      )}
    </>
  );
}

/** The diameter of the floating button, and the space around it. */
const [button, gap] = [48, 16];

function Chats() {
  const talks = useController(ChatWidgetController, (chat) => chat.talks);
  const departures = useController(ChatWidgetController, (chat) => chat.departures);
  const isMenuOpen = useController(ChatWidgetController, (chat) => chat.isMenuOpen);
  const coversPage = useController(ChatWidgetController, (chat) => chat.coversPage);
  const isWholePage = useController(
    ChatWidgetController,
    (chat) => chatValues.fullPageSupportChat && chat.showsTalk("support"),
  );
  const tapped = useController(ChatWidgetController, (chat) => chat.button.top);
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  // At the height of the tapped chat button, or higher if the screen was rotated and now ends above it.
  const top = Math.min(tapped, height - insets.bottom - gap - button);
  return (
    <View
      role={coversPage ? "dialog" : undefined}
      aria-modal={coversPage || undefined}
      aria-label={coversPage ? translate("MAIN_FAB_TOOLTIP.OPEN") : undefined}
      accessibilityViewIsModal={coversPage}
      style={styles.layer}
    >
      {talks.map((name) => (
        <ChatPanel key={`${departures} ${name}`} name={name} bottom={top - gap} />
      ))}
      {isMenuOpen && <ChatMenu bottom={height - top + 8} />}
      {coversPage && !isWholePage && <CloseButton top={top} />}
    </View>
  );
}

function CloseButton({ top }: { readonly top: number }) {
  const chat = useController(ChatWidgetController);
  const first = useModalFocus();
  return (
    <>
      {/* Tells screen readers what has opened. */}
      <View
        ref={first}
        accessible
        role="heading"
        aria-label={translate("MAIN_FAB_TOOLTIP.OPEN")}
        tabIndex={-1}
        style={styles.title}
      />
      <View style={[styles.button, { top }]}>
        <RoundChatButton
          icon="close"
          label={translate("MAIN_FAB_TOOLTIP.CLOSE")}
          isOpen
          onTap={() => chat.close()}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  pages: { flex: 1 },
  // Touches beside the chats pass through to the barrier, or to the page while no chat is open. Browsers
  // know `pointerEvents` only as a style.
  layer: { ...StyleSheet.absoluteFill, pointerEvents: "box-none" },
  title: { position: "absolute", top: 0, start: 0, end: 0, height: 1, pointerEvents: "none" },
  button: { position: "absolute", end: 8 },
});
