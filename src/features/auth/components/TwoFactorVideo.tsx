import { accountValues } from "@/core/brand/accountValues";
import { buildSettings } from "@/core/config/buildSettings";
import { currentLanguageKey } from "@/core/localization/currentLanguageKey";
import { VideoFrame } from "@/ui_kit/states/VideoFrame";

/** Shows how an authenticator app is set up, where the brand has a video of it. */
export function TwoFactorVideo() {
  const videos = buildSettings.twoFactorVideos;
  const videoId = videos[currentLanguageKey()] ?? videos.others;
  return accountValues.tenCharPersonalId && videoId ? <VideoFrame videoId={videoId} /> : null;
}
