/*
 * Turns a stream's address into a page and hands it to `WebPicture`, with a translated text for a
 * stream that can't be shown.
 */
import { memo, useMemo } from "react";
import { translate } from "@/core/localization/translate";
import { WebPicture } from "@/ui_kit/states/WebPicture";
import { findPlayerPage } from "../findPlayerPage";

/** A stream's video, which fills its parent. */
export const StreamPlayerView = memo(function StreamPlayerView({ url }: { readonly url: string }) {
  // The same page object is kept between renders until the address changes.
  const page = useMemo(() => findPlayerPage(url), [url]);
  return <WebPicture page={page} errorText={translate("BROADCAST.ERRORS.NO_STREAM")} />;
});
