import type { JsonObject } from "../../../src/core/backend/protocol";
import { webPage } from "../../webPage";

/** What the page posts when the player wants a bet. In a browser the app hears what has a name. */
const sayScript = `
const say = (bet, listener = parent) =>
  listener.postMessage(JSON.stringify({ name: "addToBetslip", value: bet, ...bet }), "*");`;

const asScript = (value: JsonObject | readonly JsonObject[]) =>
  JSON.stringify(value).replaceAll("<", "\\u003c");

/** Its buttons, each with a bet, and a script of its own. */
export function builderPage(titles: readonly string[], bets: readonly JsonObject[], script = "") {
  const buttons = titles.map(
    (title, index) => `<p><button onclick="say(bets[${index}])">${title}</button></p>`,
  );
  return webPage(
    "Combine",
    `${buttons.join("\n")}<script>${sayScript}\nconst bets = ${asScript(bets)};${script}</script>`,
  );
}

/** Half a second after the player has chosen a bet, it offers another one in its place. */
export const swapScript = (bet: JsonObject) => `
addEventListener("click", () => setTimeout(() => say(${asScript(bet)}), 500));`;

/** Shows a page from another site within this one. */
export const embedScript = (address: string) => `
document.body.append(Object.assign(document.createElement("iframe"), { src: ${JSON.stringify(address)} }));`;

/** A stranger's page, which says at once to everybody above it what only the provider may say. */
export const strangerPage = (bet: JsonObject) =>
  webPage(
    "Stranger",
    `<script>${sayScript}\nfor (const one of [parent, top, parent.parent]) say(${asScript(bet)}, one);</script>`,
  );
