/*
 * Builds the betting assistant's chat from the site's settings, as a script to run in a web page
 * plus the addresses and the command that go with it. Within the script, one listener sets context
 * and language once the chat is ready, and another passes on the actions in the bot's messages;
 * both report through `tell`.
 */
import { siteConfig } from "@/core/config/siteConfig";
import { isSecureAddress } from "@/core/links/isSecureAddress";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { toScriptLiteral as write } from "@/core/platform/toScriptLiteral";
import { quillanCloseWatch, quillanStart } from "../support/companies/quillan";
import { readForLanguage } from "../support/readForLanguage";
import type { WebChat } from "../support/WebChat";

/** Returns the betting assistant's chat; `undefined` if this site has none. */
export function findAssistantChat(): WebChat | undefined {
  const { mainFabButton, partner, corvex } = siteConfig();
  const { enabled, baseUrl, token } = mainFabButton.bettingAssistanceChat;
  // The token is looked up by language; if none is found there's no chat, even when it's enabled.
  const websiteToken = readForLanguage(token);
  if (!enabled || !isSecureAddress(baseUrl) || !websiteToken) return undefined;
  // A path in `baseUrl` is dropped here but kept for `scriptUrl`.
  const site = new URL(baseUrl).origin;
  const context = { site_id: partner.id, site_url: partner.baseUrl, corvex_url: corvex.url };
  // The listeners are added before the chat starts, so they can't miss its ready event. A message
  // that isn't JSON ends in the catch, and the conversation goes on.
  return {
    scriptUrl: `${baseUrl}/packs/js/sdk.js`,
    places: [site],
    openScript: `window.$quillan.toggle("open");`,
    snippet: `<script>
window.quillanSettings = {
  hideMessageBubble: true,
  locale: "en",
  showPopoutButton: false,
  forceManualLinkManagement: false,
  useBrowserLanguage: false,
};
addEventListener("quillan:ready", () => {
  window.$quillan.setCustomAttributes({ __assistant: { context: ${write(context)} } });
  window.$quillan.setLocale(${write(languageCodeFor("short"))});
  tell("chatReady");
});
addEventListener("quillan:on-message", ({ detail }) => {
  try {
    const { action, data } = JSON.parse(detail.content);
    tell(action, data);
  } catch (error) {
    console.debug(error);
  }
});${quillanCloseWatch(site)}
${quillanStart(baseUrl, websiteToken)}
</script>`,
  };
}
