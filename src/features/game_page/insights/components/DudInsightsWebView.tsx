/*
 * Mounts an external page in a frame of fixed height and talks to it by messages in both
 * directions. The frame appears once the page transition is done, and a skeleton lies over it
 * until the page posts "ready". That message triggers the introduction, and from then on changes
 * of the slip and of the theme are passed on as they happen. An error of the frame sets the status
 * to "silent", which takes the frame away and puts a note with a retry in its place.
 */
import { useEffect, useEffectEvent, useMemo, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { translate } from "@/core/localization/translate";
import { embeddedPage } from "@/core/platform/embeddedPage";
import { readPostedObject } from "@/core/platform/readPostedObject";
import { WebFrame } from "@/core/platform/WebFrame";
import type { WebFrameHandle } from "@/core/platform/WebFrameProps";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { BetslipController } from "@/features/betslip/BetslipController";
import { useFrameAccess } from "@/features/chat/components/useFrameAccess";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { formatFacts, logHints, nextHintsView } from "@/features/sport/event/insights/logHints";
import { SectionNote } from "@/ui_kit/rows/SectionNote";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { useAnsweringPage } from "@/ui_kit/states/useAnsweringPage";
import { useIsPageTransitionDone } from "@/ui_kit/states/useIsPageTransitionDone";
import { addDudInsightsSelection } from "../addDudInsightsSelection";
import { buildHintColors } from "../hintColors";
import { buildBetslipChange, buildOpenGame } from "../hintsPage";

interface Props {
  readonly page: GameSubscriptionController;
  readonly url: URL;
  /** While collapsed, the page must not add bets. */
  readonly isFolded: boolean;
  /** Called when the page has no hints for this game. */
  readonly onHide: () => void;
}

/**
 * Fits the skeleton exactly: a block of 104 plus the padding of 8 above and below it.
 */
export const hintsHeight = 120;

/** All messages of the page contain this key. */
const word = "action";

/**
 * An external page with betting hints. When it reports that it's ready, it gets the game, colours and
 * slip.
 */
export function DudInsightsWebView({ page, url, isFolded, onHide }: Props) {
  const { gameId } = page;
  // Passing the function itself lets React call it on mount instead of on each render, so the log
  // lines of one mounted view share the same value.
  const [content] = useState(nextHintsView);
  const colors = useAppTheme();
  const betslip = useController(BetslipController);
  // A joined string compares by value, so the effect below that depends on it rests while the ids
  // and their order stay the same.
  const picked = useController(BetslipController, readPicked);
  const frame = useRef<WebFrameHandle>(null);
  const { hasAccess } = useFrameAccess();
  const isTransitionDone = useIsPageTransitionDone();
  const { status, setStatus, attempt, retry } = useAnsweringPage();
  // Depends on the URL object, not on its text: a new object with the same address builds the page
  // again.
  const frameContent = useMemo(() => embeddedPage(url.href, word), [url]);
  const facts = formatFacts({ gameId, content });
  const note = (event: string) => logHints("webview", `${facts}, ${event}`);
  useEffect(() => {
    logHints("webview", `${facts}, initialized`);
    return () => logHints("webview", `${facts}, disposed: WebView removed from widget tree`);
  }, [facts]);

  // Messages are addressed to the origin of the URL. While no frame is mounted, they are dropped.
  const tell = (...messages: readonly JsonObject[]) => {
    for (const message of messages) frame.current?.post(message, url.origin);
  };
  // Reads the latest status without making it a dependency, so becoming ready doesn't send
  // anything twice. What is dropped before that isn't lost, since the introduction sends the
  // current state.
  const follow = useEffectEvent((...messages: readonly JsonObject[]) => {
    if (status === "ready") tell(...messages);
  });
  // Two effects, so that a pick sends the slip alone and a theme change the colours alone.
  useEffect(() => follow(buildBetslipChange(picked)), [picked]);
  useEffect(() => follow(...buildHintColors(colors)), [colors]);

  const introduce = () => {
    // Read from the controller at this moment, not from the last render, so the page can't start
    // with an outdated slip.
    const slip = buildBetslipChange(readPicked(betslip));
    tell(buildOpenGame(gameId), ...buildHintColors(colors), slip);
    setStatus("ready");
  };
  const onMessage = (text: Json | undefined) => {
    const { action, event } = readPostedObject(text);
    logHints("iframe", `${facts}, ${action}`);
    // An action that matches no branch is merely logged. Adding a bet also requires an unfolded
    // section and access, both checked when the message comes.
    if (action === "ready") introduce();
    else if (action === "hideBoostedWidget") onHide();
    else if (action === "dudFromPostMessage" && !isFolded && hasAccess()) {
      addDudInsightsSelection(event, page, betslip);
    }
  };
  // The frame has to be mounted beneath the skeleton, because the page can't report ready before
  // it has loaded. A new attempt changes the key, which makes React build the frame from scratch.
  return (
    <View style={styles.frame}>
      {isTransitionDone && status !== "silent" && (
        <WebFrame
          key={attempt}
          ref={frame}
          page={frameContent}
          isTransparent
          onNavigate={(_address, isMainFrame) => !isMainFrame}
          onMessage={(name, text) => name === word && onMessage(text)}
          onStatus={(next) => next === "error" && setStatus("silent")}
          onLoad={(address) => note(`load stopped, host=${findHost(address)}`)}
          onError={({ url: failed, status: code, type }) =>
            note(`${code ? "HTTP" : "load"} error=${code ?? type}, host=${findHost(failed)}`)
          }
        />
      )}
      {status === "loading" && (
        <View style={[styles.skeleton, { backgroundColor: colors.pageBackground }]}>
          <SkeletonBlock width={288} height={104} radius={5} />
          <SkeletonBlock width={288} height={104} radius={5} />
        </View>
      )}
      {status === "silent" && (
        <SectionNote text={translate("GAME_VIEW.HINTS_ERROR")} onRetry={retry} />
      )}
    </View>
  );
}

/**
 * The URL constructor throws on text that it can't parse, so the check comes first and logging
 * goes on.
 */
const findHost = (address: string) => (URL.canParse(address) ? new URL(address).host : "");

/**
 * Selections of the events 12 and 11 give "12,11", in the order of the slip.
 */
const readPicked = ({ selections }: BetslipController): string =>
  selections.map(({ eventId }) => eventId).join(",");

/**
 * The skeleton's row takes 8 + 288 + 8 + 288 + 8 = 600 in width; what exceeds the frame is
 * clipped.
 */
const styles = StyleSheet.create({
  frame: { height: hintsHeight, justifyContent: "center", overflow: "hidden" },
  skeleton: { ...StyleSheet.absoluteFill, flexDirection: "row", gap: 8, padding: 8 },
});
