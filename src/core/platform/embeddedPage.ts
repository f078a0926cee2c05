import { toScriptLiteral } from "./toScriptLiteral";
import type { WebFramePage } from "./WebFrameProps";

/** A reserved domain that nobody can register, so no other site can pass for this page. */
const baseUrl = "https://embedding.invalid/";

/**
 * Embeds a web page that was made to be in an iframe, and reports to its parent with `postMessage`. Each
 * such message that contains `word` reaches the app as a message of that name, with the original text as
 * its value. Only messages from the page itself on its own site count. The page can only use camera and
 * microphone if `allowsCamera` is true.
 */
export function embeddedPage(url: string, word: string, allowsCamera = false): WebFramePage {
  if (!URL.canParse(url)) return { url };
  const [address, origin, name] = [url, new URL(url).origin, word].map(toScriptLiteral);
  const rights = ["autoplay", "clipboard-read", "clipboard-write", "fullscreen"];
  if (allowsCamera) rights.push("camera", "microphone");
  const html = `<!DOCTYPE html>
<html>
<head>
<meta name="viewport" content="width=device-width, initial-scale=1, shrink-to-fit=no, maximum-scale=1, viewport-fit=cover">
<style>
html, body { height: 100%; margin: 0; background: transparent; }
iframe { display: block; width: 100%; height: 100%; border: 0; background: transparent; }
</style>
</head>
<body>
<iframe allow="${rights.join("; ")}"></iframe>
<script>
const frame = document.querySelector("iframe");
addEventListener("message", ({ source, origin, data }) => {
  if (source !== frame.contentWindow || origin !== ${origin}) return;
  const text = typeof data === "string" ? data : JSON.stringify(data);
  if (text && text.includes(${name})) callApp(${name}, text);
});
frame.src = ${address};
</script>
</body>
</html>`;
  return { html, baseUrl };
}
