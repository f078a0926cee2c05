import { memo, useMemo } from "react";
import { translate } from "@/core/localization/translate";
import { defaultWebUserAgent } from "@/core/platform/defaultWebUserAgent";
import { WebPicture } from "@/ui_kit/states/WebPicture";

interface Props {
  readonly url: string;
}

/** A game as another company draws it, on a page of its own. */
export const MatchVisualizationWidget = memo(function MatchVisualizationWidget({ url }: Props) {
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
