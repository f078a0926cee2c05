import { useEffect, useEffectEvent, useRef } from "react";
import { StyleSheet, View } from "react-native";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { chatValues } from "@/core/brand/chatValues";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { isAddressAt } from "@/core/links/isAddressAt";
import { isHelpSupportLink, isSupportLink } from "@/core/links/isSupportLink";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { appGate } from "@/core/navigation/appGate";
import { openPage } from "@/core/navigation/openPage";
import { defaultWebUserAgent } from "@/core/platform/defaultWebUserAgent";
import { ownAddress } from "@/core/platform/frameTrust";
import { openWebPages } from "@/core/platform/openWebPages";
import { WebFrame } from "@/core/platform/WebFrame";
import type { WebFrameHandle, WebFramePage } from "@/core/platform/WebFrameProps";
import { watchBackButton } from "@/core/platform/watchBackButton";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { after } from "@/core/time/timers";
import { BrowsingDataController } from "@/features/auth/BrowsingDataController";
import { useAnsweringPage } from "@/ui_kit/states/useAnsweringPage";
import { type ChatName, ChatWidgetController } from "../ChatWidgetController";
import { findGameOfLink, followChatLink } from "../support/followChatLink";
import { readChatMessage } from "../support/readChatMessage";
import { refusalWatch, showPermissionsRequiredAlert } from "../support/refusedCapture";
import type { WebChat } from "../support/WebChat";
import { ChatCover } from "./ChatCover";

interface Props extends Pick<WebChat, "openScript" | "scriptUrl" | "places"> {
  readonly name: ChatName;
  /** Pass the same object each time: a new one loads a new page. */
  readonly page: WebFramePage;
  /** Handles requests of the chat other than its own opening and closing, such as "betslip". */
  readonly onAction?: (action: string, data: JsonObject) => void;
}

/** In ms. The provider's chat window takes this long to open in the page. */
const openingTime = 1000;

/** A provider's chat on the page that the app has made around it. It fills its parent. */
export function SupportChatPage({ name, page, openScript, scriptUrl, places, onAction }: Props) {
  const chat = useController(ChatWidgetController);
  const isOpen = useController(ChatWidgetController, ({ current }) => current === name);
  const isVisible = useController(ChatWidgetController, (chat) => chat.showsTalk(name));
  // With the last player's cookies, the provider would show that player's conversation to this one.
  const hasForeignData = useController(
    BrowsingDataController,
    ({ hasOthersData }) => hasOthersData,
  );
  const colors = useAppTheme();
  // A theme is dark if its toasts have another colour than the page.
  const scheme = colors.toastFill === colors.pageBackground ? "light" : "dark";
  const frame = useRef<WebFrameHandle>(null);
  const { status, setStatus, attempt, retry } = useAnsweringPage();
  /** Whether the frame has left the chat's page for one on the provider's site. */
  const isAway = useRef(false);
  const canOpen = status === "opening" || status === "ready";

  useEffect(() => {
    if (status === "opening") return after(openingTime, () => setStatus("ready"));
  }, [status, setStatus]);
  useEffect(() => {
    if (isOpen && canOpen) return after(100, () => frame.current?.run(openScript));
  }, [isOpen, canOpen, openScript]);
  useEffect(() => {
    // Chats that have a light and a dark design follow this style.
    if (canOpen) frame.current?.run(`document.documentElement.style.colorScheme = "${scheme}";`);
  }, [canOpen, scheme]);
  useEffect(
    () => (isOpen && !hasForeignData ? openWebPages.add() : undefined),
    [isOpen, hasForeignData],
  );
  useEffect(() => {
    if (isVisible) return watchBackButton(() => frame.current?.goBack() || chat.close());
  }, [isVisible, chat]);

  const setAway = (next: boolean) => {
    // Android's back button leads to a page whose chat is closed, so it's loaded again.
    if (isAway.current && !next) retry();
    isAway.current = next;
  };
  // iPhones have no back button: there, closing the chat leads back to the conversation.
  const comeBack = useEffectEvent(() => setAway(false));
  useEffect(() => {
    if (!isOpen) comeBack();
  }, [isOpen]);

  const isSeen = () => chat.showsTalk(name) && !appGate.isLocked && alertQueue.alerts.length === 0;
  /** A hidden page can't ask the app for anything. */
  const runIfVisible = (request: () => void) => {
    if (isSeen()) request();
  };
  const findGame = (address: string) => findGameOfLink(address, [ownAddress({ page }), ...places]);
  const isCompanyPage = (address: string) =>
    isAddressAt(address, places) && findGame(address) === undefined;
  const follow = (address: string) =>
    runIfVisible(() => {
      // A link to support, on the help page that surrounds the chat.
      const isAsked = name === "support" && chat.content ? isHelpSupportLink : isSupportLink;
      if (isAsked(address)) return frame.current?.run(openScript);
      const gameId = findGame(address);
      if (gameId === undefined) return followChatLink(address);
      chat.close();
      openPage("GamePage", { gameId });
    });
  const hear = (from: string, text: Json | undefined) => {
    if (from === refusalWatch.name) return runIfVisible(showPermissionsRequiredAlert);
    const { action, data = {} } = readChatMessage(from, text) ?? {};
    if (action === "chatReady") setStatus((now) => (now === "ready" ? now : "opening"));
    else if (action === "closeWindow") {
      // A full-page support chat is closed with the back button instead.
      if (chatValues.fullPageSupportChat && name === "support") return;
      if (isSeen()) chat.close();
      // The chat's window has closed while the player couldn't see it. It opens again: players who come
      // back must not find an empty panel.
      else if (isOpen) frame.current?.run(openScript);
    } else if (action !== undefined) runIfVisible(() => onAction?.(action, data));
  };
  return (
    <View style={styles.frame}>
      {!hasForeignData && (
        <View aria-hidden={status !== "ready"} style={styles.frame}>
          <WebFrame
            key={attempt}
            ref={frame}
            page={page}
            allowsCamera
            isTransparent
            userAgent={defaultWebUserAgent}
            earlyScript={refusalWatch.script}
            onNavigate={(address, isMainFrame) => {
              if (!isMainFrame || isCompanyPage(address)) return true;
              follow(address);
              return false;
            }}
            onOpenWindow={(address) =>
              isCompanyPage(address)
                ? runIfVisible(() => openOutsideLink(address))
                : follow(address)
            }
            onDownload={(address) => runIfVisible(() => openOutsideLink(address))}
            onMessage={hear}
            onLoad={(address) => setAway(isAddressAt(address, places))}
            onStatus={(next) => next === "error" && setStatus("silent")}
            onError={({ url }) => url === scriptUrl && setStatus("silent")}
          />
        </View>
      )}
      {status !== "ready" && <ChatCover isSilent={status === "silent"} onRetry={retry} />}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
