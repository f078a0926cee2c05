import { useMemo } from "react";
import { siteConfig } from "@/core/config/siteConfig";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { translate } from "@/core/localization/translate";
import { defaultWebUserAgent } from "@/core/platform/defaultWebUserAgent";
import { readPostedMap } from "@/core/platform/readPostedMap";
import { WebPicture } from "@/ui_kit/states/WebPicture";

interface Props {
  readonly html: string;
  /** The company doesn't draw this game. */
  readonly onNothing: () => void;
}

/** A game as a moving picture, on a page of ours with the company's script. */
export function MatchAnimationWidget({ html, onNothing }: Props) {
  const page = useMemo(() => ({ html, baseUrl: "http://localhost/" }), [html]);
  return (
    <WebPicture
      page={page}
      scriptUrl={siteConfig().features.animation.animationWidget.url}
      errorText={translate("GAME_VIEW.TRACKER_ERROR")}
      isTransparent
      userAgent={defaultWebUserAgent}
      onConsole={(_level, text) => {
        if (readPostedMap(text).type === "NO_ANIMATIONS") onNothing();
      }}
      onDownload={openOutsideLink}
    />
  );
}
