import { escapeHtml } from "@/core/formats/escapeHtml";
import type { WebFramePage } from "@/core/platform/WebFrameProps";

const isMedia = (url: string) =>
  URL.canParse(url) && /\.(?:m3u8|mp4)$/i.test(new URL(url).pathname);

/** What shows a stream: the provider's own page or, for a bare film, one of ours around it. */
export function findPlayerPage(address: string): WebFramePage {
  // This provider's films play in its own player alone.
  const url = address.includes("twitch") ? address.replace("video.m3u8", "embed") : address;
  if (!isMedia(url)) return { url };
  // Android would save the film to a file.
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
