/*
 * Turns the site's LiveAgent settings into a page that loads the provider's script, creates its
 * button and reports to the app through `tell`.
 */
import { siteConfig } from "@/core/config/siteConfig";
import { isSecureAddress } from "@/core/links/isSecureAddress";
import { toScriptLiteral as write } from "@/core/platform/toScriptLiteral";
import { readForLanguage } from "../readForLanguage";
import type { WebChat } from "../WebChat";

export function findLiveAgentChat(): WebChat | undefined {
  const { enabled, baseUrl, buttonId, siteId } = siteConfig().support.liveAgent;
  // Empty if neither the player's language nor the default has a button, which rules this chat
  // out.
  const button = readForLanguage(buttonId);
  if (!enabled || !isSecureAddress(baseUrl) || !button) return undefined;
  const scriptUrl = `${baseUrl}/scripts/track.js`;
  // The button exists only after the script has loaded, so a timer checks every 100 ms. It then
  // wraps the close handler, still calling the provider's own.
  return {
    scriptUrl,
    places: [new URL(baseUrl).origin],
    openScript: "chatButton.onClick();",
    snippet: `<script>
var chatButton;
const script = document.createElement("script");
Object.assign(script, { id: ${write(readForLanguage(siteId))}, src: ${write(scriptUrl)}, async: true });
script.onload = () => {
  chatButton = LiveAgent.createButton(${write(button)}, script);
};
document.body.append(script);
const timer = setInterval(() => {
  if (!chatButton) return;
  clearInterval(timer);
  const close = chatButton.onCloseFunction_;
  chatButton.onCloseFunction_ = function (...values) {
    close?.apply(this, values);
    tell("closeWindow");
  };
  tell("chatReady");
}, 100);
</script>`,
  };
}
