import { memo, useMemo } from "react";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { defaultWebUserAgent } from "@/core/platform/defaultWebUserAgent";
import { readPostedMap } from "@/core/platform/readPostedMap";
import { WebPicture } from "@/ui_kit/states/WebPicture";

interface Props {
  readonly html: string;
  /** The company doesn't draw this game. Gets the page on which it said so. */
  readonly onNothing: (html: string) => void;
}

/** A game as a moving picture, on a page of ours with the company's script. */
export const MatchAnimationWidget = memo(function MatchAnimationWidget(props: Props) {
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
        if (readPostedMap(text).type === "NO_ANIMATIONS") onNothing(html);
      }}
    />
  );
});
