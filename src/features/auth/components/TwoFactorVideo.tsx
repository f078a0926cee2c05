import { accountValues } from "@/core/brand/accountValues";
import { buildSettings } from "@/core/config/buildSettings";
import { currentLanguageKey } from "@/core/localization/currentLanguageKey";
import { VideoFrame } from "@/ui_kit/states/VideoFrame";

/** A video on how to set up an authenticator app, if the brand has one. */
export function TwoFactorVideo() {
  const videos = buildSettings.twoFactorVideos;
  const videoId = videos[currentLanguageKey()] ?? videos.others;
  return accountValues.tenCharPersonalId && videoId ? <VideoFrame videoId={videoId} /> : null;
}
