import { toScriptLiteral } from "./toScriptLiteral";
import type { WebFramePage } from "./WebFrameProps";

/** Nobody can have a site there, and so nobody else can speak for this page. */
const baseUrl = "https://embedding.invalid/";

/**
 * For somebody's page that was made to be a part of another one, and posts to that one what it has to
 * say. All of it that holds this word comes to the app as a message of that name, as the text that it
 * was. Only the page itself is heard, and only while it's on its own site. Android would let it film
 * and listen unasked, once the app may: so a page that needs that has to be named as one.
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
