import { useMemo } from "react";
import { openOutsideLink } from "@/core/links/openOutsideLink";
import { translate } from "@/core/localization/translate";
import { defaultWebUserAgent } from "@/core/platform/defaultWebUserAgent";
import { WebPicture } from "@/ui_kit/states/WebPicture";

/** A game as another company draws it, on a page of its own. */
export function MatchVisualizationWidget({ url }: { readonly url: string }) {
  const page = useMemo(() => ({ url }), [url]);
  return (
    <WebPicture
      page={page}
      errorText={translate("GAME_VIEW.TRACKER_ERROR")}
      isTransparent
      userAgent={defaultWebUserAgent}
      onDownload={openOutsideLink}
    />
  );
}
