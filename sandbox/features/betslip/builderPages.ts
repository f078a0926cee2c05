import type { JsonObject } from "../../../src/core/backend/protocol";
import { webPage } from "../../webPage";

/**
 * Posts the bet that the player chose to the app. In a browser, the app only handles messages with a
 * `name`.
 */
const sayScript = `
const say = (bet, listener = parent) =>
  listener.postMessage(JSON.stringify({ name: "addToBetslip", value: bet, ...bet }), "*");`;

const asScript = (value: JsonObject | readonly JsonObject[]) =>
  JSON.stringify(value).replaceAll("<", "\\u003c");

/** The provider's page: a button for each bet, and an extra script. */
export function builderPage(titles: readonly string[], bets: readonly JsonObject[], script = "") {
  const buttons = titles.map(
    (title, index) => `<p><button onclick="say(bets[${index}])">${title}</button></p>`,
  );
  return webPage(
    "Combine",
    `${buttons.join("\n")}<script>${sayScript}\nconst bets = ${asScript(bets)};${script}</script>`,
  );
}

/** A malicious script: half a second after each click, it offers the app another bet. */
export const swapScript = (bet: JsonObject) => `
addEventListener("click", () => setTimeout(() => say(${asScript(bet)}), 500));`;

/** Embeds a page of another site in an iframe. */
export const embedScript = (address: string) => `
document.body.append(Object.assign(document.createElement("iframe"), { src: ${JSON.stringify(address)} }));`;

/**
 * A malicious page of another site: it posts the provider's message to all frames above it. The app must
 * ignore it.
 */
export const strangerPage = (bet: JsonObject) =>
  webPage(
    "Stranger",
    `<script>${sayScript}\nfor (const one of [parent, top, parent.parent]) say(${asScript(bet)}, one);</script>`,
  );
