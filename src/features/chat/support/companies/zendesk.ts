/*
 * Builds the page for the Zendesk chat, which is polled for, as the snippet waits for `window.zE`
 * to appear.
 */
import { siteConfig } from "@/core/config/siteConfig";
import { webPlaces } from "@/core/config/webPlaces";
import { isSecureAddress } from "@/core/links/isSecureAddress";
import { toScriptLiteral as write } from "@/core/platform/toScriptLiteral";
import type { WebChat } from "../WebChat";

export function findZendeskChat(): WebChat | undefined {
  const { enabled, baseUrl, key } = siteConfig().support.zendeskChat;
  // A configured `zendeskUrl` wins over the site's own address.
  const site = webPlaces.zendeskUrl || baseUrl;
  if (!enabled || !isSecureAddress(site) || !key) return undefined;
  const script = new URL("/ekr/snippet.js", site);
  script.searchParams.set("key", key);
  // The snippet checks every 500 ms and stops after 20 tries, about 10 seconds; "chatReady" is
  // then never sent. An insecure `baseUrl` is left out of `places`.
  return {
    scriptUrl: script.href,
    places: [script.href, baseUrl].filter(isSecureAddress).map((url) => new URL(url).origin),
    openScript: `window.zE("messenger", "open");`,
    // Hides the provider's own button by a style: the provider's command would hide the chat, too.
    snippet: `<style>#launcher { display: none !important; }</style>
<script>
const script = document.createElement("script");
Object.assign(script, { id: "ze-snippet", src: ${write(script.href)} });
document.head.append(script);
let checks = 0;
const timer = setInterval(() => {
  checks += 1;
  if (window.zE) {
    clearInterval(timer);
    tell("chatReady");
    window.zE("messenger:on", "close", () => tell("closeWindow"));
  } else if (checks === 20) clearInterval(timer);
}, 500);
</script>`,
  };
}
