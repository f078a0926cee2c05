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
 * How a game goes, as a moving picture where somebody draws it, and how it stands. Where nobody does, the
 * scoreboard takes the picture's whole room: the prices below don't move under a finger.
 */
export function TrackedTop({ page }: { readonly page: GameSubscriptionController }) {
  const fields = useNotifier(page, ({ game }) => game?.fields);
  /** As it was when the page opened: a game that begins later gets its picture with a tap. */
  const [tracker, setTracker] = useState(fields && findMatchTracker(fields));
  /** The page on which there was nothing to see. One in another language may have more. */
  const [emptyPage, setEmptyPage] = useState<string>();
  /** Of all this while there is a picture. It changes in each frame as the scoreboard opens: no state. */
  const height = useRef(0);
  // The picture would tell it.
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
      {/* The score leaves its room to the picture. */}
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
  /** The company doesn't draw this game. Gets the page on which it said so. */
  readonly onNothing: (html: string) => void;
}

/** A game as a moving picture, on a page of ours with the company's script. */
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

/** A game as another company draws it, on a page of its own. */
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
