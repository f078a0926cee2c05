/*
 * Builds the page for the Quillan chat from three pieces of script: settings, listeners and the
 * loader. The watch for closing and the loader are exported as functions of their inputs, so they
 * can be used without the rest of the page.
 */
import { siteConfig } from "@/core/config/siteConfig";
import { isSecureAddress } from "@/core/links/isSecureAddress";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { toScriptLiteral as write } from "@/core/platform/toScriptLiteral";
import { readForLanguage } from "../readForLanguage";
import type { WebChat } from "../WebChat";

/**
 * Tells the app when the player closes the chat's window. Other frames may post the same message: only
 * those from the chat's own site count.
 */
export const quillanCloseWatch = (site: string) => `
addEventListener("message", ({ origin, data }) => {
  const word = "chatwoot-widget:";
  if (origin !== ${write(site)} || typeof data !== "string" || !data.startsWith(word)) return;
  try {
    if (JSON.parse(data.slice(word.length)).event === "closeWindow") tell("closeWindow");
  } catch (error) {
    console.error(error);
  }
});`;

/** Loads the provider's script and starts the chat. */
export const quillanStart = (baseUrl: string, websiteToken: string) => `
const script = document.createElement("script");
Object.assign(script, { src: ${write(`${baseUrl}/packs/js/sdk.js`)}, defer: true, async: true });
script.onload = () => window.quillanSDK.run(${write({ websiteToken, baseUrl })});
document.head.append(script);`;

/**
 * Returns `undefined` unless the chat is enabled, has a secure address and has a token for the
 * player's language or by default. The address is checked before `new URL`, which throws on
 * malformed input.
 */
export function findQuillanChat(): WebChat | undefined {
  const { enabled, baseUrl, darkMode, websiteToken } = siteConfig().support.quillanChat;
  const token = readForLanguage(websiteToken);
  if (!enabled || !isSecureAddress(baseUrl) || !token) return undefined;
  // Order matters in the snippet: the settings and both listeners are in place before the last
  // part adds the provider's script, so its ready event can't be missed.
  return {
    scriptUrl: `${baseUrl}/packs/js/sdk.js`,
    places: [new URL(baseUrl).origin],
    openScript: `window.$quillan.toggleBubbleVisibility("hide");window.$quillan.toggle("open");`,
    snippet: `<script>
window.quillanSettings = {
  hideMessageBubble: false,
  showPopoutButton: false,
  position: "right",
  locale: "en",
  useBrowserLanguage: false,
  type: "standard",
  darkMode: ${write(darkMode)},
};
addEventListener("quillan:ready", () => {
  window.$quillan.setLocale(${write(languageCodeFor("short"))});
  tell("chatReady");
});${quillanCloseWatch(new URL(baseUrl).origin)}
${quillanStart(baseUrl, token)}
</script>`,
  };
}
