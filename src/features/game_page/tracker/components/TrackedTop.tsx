import { memo, useMemo, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { defaultWebUserAgent } from "@/core/platform/defaultWebUserAgent";
import { readPostedObject } from "@/core/platform/readPostedObject";
import { useNotifier } from "@/core/state/useNotifier";
import { useIsScoreHidden } from "@/features/sport/components/useIsScoreHidden";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { WebPicture } from "@/ui_kit/states/WebPicture";
import { GameTop } from "../../components/market/GameTop";
import { buildAnimationWidgetHtml } from "../buildAnimationWidgetHtml";
import { buildVisualizationUrl } from "../buildVisualizationUrl";
import { findMatchTracker } from "../findMatchTracker";

/**
 * The scoreboard of a game, below an animated tracker if there is one. If the tracker turns out to be
 * empty, the scoreboard takes over its height, so that the prices below don't move under the finger.
 */
export function TrackedTop({ page }: { readonly page: GameSubscriptionController }) {
  const fields = useNotifier(page, ({ game }) => game?.fields);
  /**
   * Decided on mount: if the game begins later, its tracker appears with the next tap on the scoreboard.
   */
  const [tracker, setTracker] = useState(fields && findMatchTracker(fields));
  /** The content for which the tracker was empty. In another language it may have something to show. */
  const [emptyPage, setEmptyPage] = useState<string>();
  /**
   * Height of the whole view with the tracker. A ref, since it changes in each frame of the scoreboard's
   * animation.
   */
  const height = useRef(0);
  // Guests may not see some scores, and the tracker would show them.
  const isScoreHidden = useIsScoreHidden(fields);
  if (!fields) return null;
  const kind = isScoreHidden ? undefined : tracker;
  const latest = isScoreHidden ? undefined : findMatchTracker(fields);
  const content =
    kind === "animation"
      ? buildAnimationWidgetHtml(fields.id)
      : kind && buildVisualizationUrl(fields);
  const hasPicture = content !== undefined && content !== emptyPage;
  return (
    <View
      onLayout={({ nativeEvent }) => {
        if (hasPicture) height.current = nativeEvent.layout.height;
      }}
    >
      {hasPicture && (
        <View key={content} style={kind === "animation" ? styles.animation : styles.visualization}>
          {kind === "animation" ? (
            <MatchAnimationWidget html={content} onNothing={setEmptyPage} />
          ) : (
            <MatchVisualizationWidget url={content} />
          )}
        </View>
      )}
      {/* Below a tracker, the scoreboard starts collapsed. */}
      <GameTop
        key={hasPicture ? "line" : "scoreboard"}
        page={page}
        isFolded={hasPicture}
        offersStream={hasPicture}
        room={hasPicture ? 0 : height.current}
        onFold={kind === latest ? undefined : () => setTracker(latest)}
      />
    </View>
  );
}

interface AnimationProps {
  readonly html: string;
  /** Called with the HTML if the provider has no animation for this game. */
  readonly onNothing: (html: string) => void;
}

/** An animated tracker: a page of ours with the provider's script. */
const MatchAnimationWidget = memo(function MatchAnimationWidget(props: AnimationProps) {
  const { html, onNothing } = props;
  const page = useMemo(() => ({ html, baseUrl: "http://localhost/" }), [html]);
  return (
    <WebPicture
      page={page}
      scriptUrl={siteConfig().features.animation.animationWidget.url}
      errorText={translate("GAME_VIEW.TRACKER_ERROR")}
      isTransparent
      userAgent={defaultWebUserAgent}
      onConsole={(_level, text) => {
        if (readPostedObject(text).type === "NO_ANIMATIONS") onNothing(html);
      }}
    />
  );
});

interface VisualizationProps {
  readonly url: string;
}

/** A tracker that is a web page of a third party. */
const MatchVisualizationWidget = memo(function MatchVisualizationWidget(props: VisualizationProps) {
  const { url } = props;
  const page = useMemo(() => ({ url }), [url]);
  return (
    <WebPicture
      page={page}
      errorText={translate("GAME_VIEW.TRACKER_ERROR")}
      isTransparent
      userAgent={defaultWebUserAgent}
    />
  );
});

const styles = StyleSheet.create({
  animation: { width: "100%", aspectRatio: 1.69 },
  visualization: { width: "100%", aspectRatio: 2 },
});
