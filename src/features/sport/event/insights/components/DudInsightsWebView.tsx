/*
 * Shows the hints page in a frame and keeps it up to date. When the page says "ready", it is told
 * the game, the colours and the betslip, and from then on each change of colours or picks is sent
 * as well. In return the page can ask to be hidden or to add a selection to the betslip. The
 * status goes from loading to ready, or to silent after an error or too long a wait, and a retry
 * then mounts a new frame.
 */
import { useEffect, useEffectEvent, useMemo, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Json, JsonMap } from "@/core/backend/protocol";
import { log } from "@/core/diagnostics/log";
import { translate } from "@/core/localization/translate";
import { embeddedPage } from "@/core/platform/embeddedPage";
import { readPostedMap } from "@/core/platform/readPostedMap";
import { WebFrame } from "@/core/platform/WebFrame";
import type { WebFrameHandle } from "@/core/platform/WebFrameProps";
import { currentUserId } from "@/core/session/currentUserId";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { after } from "@/core/time/timers";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { SectionNote } from "@/ui_kit/rows/SectionNote";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { useIsPageIn } from "@/ui_kit/states/useIsPageIn";
import type { GameSubscriptionController } from "../../GameSubscriptionController";
import { addDudInsightsSelection } from "../addDudInsightsSelection";
import { buildHintColors } from "../hintColors";
import { buildBetslipChange, buildOpenGame, hintsUrl } from "../hintsPage";

interface Props {
  readonly page: GameSubscriptionController;
  /** The page has nothing to show for this game. */
  readonly onHide: () => void;
}

/** All that the page says has this in it. */
const word = "action";

/** Milliseconds after which no answer will come. */
const patience = 15_000;

/** The company's page with the hints. It says when it's ready, and then hears which game it is about. */
export function DudInsightsWebView({ page, onHide }: Props) {
  const { gameId } = page;
  const colors = useAppTheme();
  // For another player, or for none, the page begins anew.
  const player = useController(UserSessionController, () => currentUserId());
  const betslip = useController(BetslipController);
  const picked = useController(BetslipController, readPicked);
  const frame = useRef<WebFrameHandle>(null);
  const isIn = useIsPageIn();
  // Part of the frame's key and the dependency of the timer, so a higher number means both a new
  // page and a full 15 seconds for it.
  const [attempt, setAttempt] = useState(0);
  // The timer turns only "loading" into "silent", so a page that is ready by then stays. "silent"
  // takes the frame away and offers the retry.
  const [status, setStatus] = useState<"loading" | "ready" | "silent">("loading");
  const [url] = useState(hintsUrl);
  const content = useMemo(() => url && embeddedPage(url.href, word), [url]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt has its time.
  useEffect(
    () => after(patience, () => setStatus((now) => (now === "loading" ? "silent" : now))),
    [attempt],
  );
  // Sends the messages in the order given. While no frame is mounted, they are dropped.
  const tell = (...messages: readonly JsonMap[]) => {
    for (const message of messages) if (url) frame.current?.post(message, url.origin);
  };
  // News from before "ready" can be dropped, as `introduce` sends the values of that moment. Being
  // an effect event, this sees the latest status without the effects below running again when it
  // changes.
  const follow = useEffectEvent((...news: readonly JsonMap[]) => {
    if (status === "ready") tell(...news);
  });
  useEffect(() => follow(buildBetslipChange(picked)), [picked]);
  useEffect(() => follow(...buildHintColors(colors)), [colors]);

  if (!content) return null;
  const introduce = () => {
    // Read from the controller now, since `picked` is only as new as the last render.
    const slip = buildBetslipChange(readPicked(betslip));
    tell(buildOpenGame(gameId), ...buildHintColors(colors), slip);
    setStatus("ready");
  };
  // Each message is logged, also one whose action is unknown and has no other effect.
  const hear = (text: Json | undefined) => {
    const { action, event } = readPostedMap(text);
    log("DudInsights][iframe", `gameId=${gameId}, ${action}`);
    if (action === "ready") introduce();
    else if (action === "hideBoostedWidget") onHide();
    else if (action === "dudFromPostMessage") addDudInsightsSelection(event, page, betslip);
  };
  // Both steps are needed: the status lets the frame back in, and the new attempt starts the timer
  // again. Without the second, a page that doesn't answer could stay at "loading".
  const retry = () => {
    setStatus("loading");
    setAttempt(attempt + 1);
  };
  return (
    <View style={styles.frame}>
      {isIn && status !== "silent" && (
        <WebFrame
          key={`${player} ${attempt}`}
          ref={frame}
          page={content}
          isTransparent
          onNavigate={(_address, isMainFrame) => !isMainFrame}
          onMessage={(name, text) => name === word && hear(text)}
          onStatus={(next) => next === "error" && setStatus("silent")}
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
 * Joined into one string, such as "12,15", so that equal picks compare as equal. A new array each
 * time would look like a change even with the same ids.
 */
const readPicked = ({ selections }: BetslipController): string =>
  selections.map(({ eventId }) => eventId).join(",");

/**
 * The skeleton lies over the frame, so the page can load beneath it and say that it's ready. Its
 * blocks of 104 with a padding of 8 above and below fill the height of 120.
 */
const styles = StyleSheet.create({
  frame: { height: 120, justifyContent: "center", overflow: "hidden" },
  skeleton: { ...StyleSheet.absoluteFill, flexDirection: "row", gap: 8, padding: 8 },
});
