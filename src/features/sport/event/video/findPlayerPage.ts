import { escapeHtml } from "@/core/formats/escapeHtml";
import type { WebFramePage } from "@/core/platform/WebFrameProps";

const isMedia = (url: string) =>
  URL.canParse(url) && /\.(?:m3u8|mp4)$/i.test(new URL(url).pathname);

/**
 * The page that shows a stream: the provider's own or, for a bare video file, a page of ours around it.
 */
export function findPlayerPage(address: string): WebFramePage {
  // This provider's videos only play in its own player.
  const url = address.includes("twitch") ? address.replace("video.m3u8", "embed") : address;
  if (!isMedia(url)) return { url };
  // As a bare URL, Android would download the video.
  const html = `<!DOCTYPE html>
<html>
<head>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
html, body { height: 100%; margin: 0; background: #000; }
video { display: block; width: 100%; height: 100%; }
</style>
</head>
<body><video src="${escapeHtml(url)}" autoplay playsinline controls></video></body>
</html>`;
  return { html, baseUrl: new URL(url).origin };
}
