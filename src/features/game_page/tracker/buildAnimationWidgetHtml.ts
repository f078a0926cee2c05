/*
 * Puts together a whole HTML document as a string, from the site's configuration, the language and
 * the id of a game. Its script inserts the provider's loader, defines the global function `SCAW`,
 * and then sends it the client, the options, the game, the theme and the language.
 * `MatchAnimationWidget` shows the document and listens for a message of type "NO_ANIMATIONS".
 */
import { siteConfig } from "@/core/config/siteConfig";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { toScriptLiteral as write } from "@/core/platform/toScriptLiteral";

/**
 * The HTML page for the animation widget. The provider's script fills the custom element below, and
 * reads its configuration from a queue. Its messages arrive through the page's console.
 */
export function buildAnimationWidgetHtml(gameId: number): string {
  const { url, partnerId, themeId } = siteConfig().features.animation.animationWidget;
  // `Date.now()` is plain text here and runs only in the page, so equal inputs give an equal
  // string. `TrackedTop` needs that: it uses the string as a key, and compares it with the one it
  // remembers as empty.
  return `<!DOCTYPE html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1,shrink-to-fit=no,maximum-scale=1,viewport-fit=cover">
<style>html, body { margin: 0; overflow-x: hidden; background: transparent; }</style>
<script>
const loaderUrl = ${write(url)};
const loader = document.createElement("script");
loader.async = true;
loader.setAttribute("s", loaderUrl);
// The timestamp bypasses the cache.
loader.src = loaderUrl + "/widgetloader.js?ts=" + Date.now();
document.querySelector("script").before(loader);

const queue = [];
window.SCAW = (command, argument) => {
  if (command === undefined) return queue;
  if (window.__SCAWp) {
    try {
      window.__SCAWp[command](argument);
    } catch (error) {
      console.warn(String(error));
    }
    queue.length = 0;
  }
  queue.push([command, argument]);
};
SCAW("_setClientInfo", { clientID: ${write(partnerId)} });
SCAW("useClientConfiguration", true);
SCAW("setConfiguration", {
  position: "slider_top",
  standings: true,
  line_up: true,
  previous_games: true,
  calendar: true,
  news: true,
  dud_booster: true,
  play2play: true,
  h2h: true,
  season_tree: true,
});
SCAW("setHeader", false);
SCAW("setMatchID", ${write(`${gameId}`)});
SCAW("setActiveThemeById", ${write(themeId)});
SCAW("setLanguage", ${write(languageCodeFor("animations"))});
SCAW("setSubscriberCallback", (message) => {
  if (message) console.log(JSON.stringify(message));
});
</script>
</head>
<body>
<div id="animation-widget"><sc-animation-component></sc-animation-component></div>
</body>
</html>`;
}
