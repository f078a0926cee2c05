import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { playerOf } from "../players";

/** A third party that reviews new deposit limits with the player. */
export interface Assistant {
  /**
   * Whether this player's limits are reviewed. To enable it: `player.settings.change({ limit_assistant:
   * true })`.
   */
  reviews(player: Player): boolean;
  /**
   * Starts the review of a new limit, and returns the codes with which the app opens it. `carryOut` has
   * to set the limit; it runs once the player has passed the review.
   */
  begin(player: Player, carryOut: () => unknown): JsonObject;
}

export function assistant(world: World): Assistant {
  const waiting = new Map<string, () => unknown>();
  const codesOf = ({ username }: Player): JsonObject => ({
    entrance_code: `entrance-of-${username}`,
    token: `review-of-${username}`,
  });

  world.command("get_client_external_limit_data", (_params, connection) => {
    const player = playerOf(connection);
    return { details: reviews(player) ? codesOf(player) : {} };
  });

  world.route("GET", "/sdks/rg-smart-assistant-sdk.js", () => script);

  // Called by the script below when the player agrees.
  world.route("POST", "/assistant/:token/agree", ({ segments: { token = "" } }) => {
    const carryOut = waiting.get(token);
    if (!carryOut) throw new Refusal(codes.badRequest);
    waiting.delete(token);
    carryOut();
    return {};
  });

  const reviews = ({ settings }: Player) => settings.value.limit_assistant === true;
  return {
    reviews,
    begin(player, carryOut) {
      const codes = codesOf(player);
      waiting.set(String(codes.token), carryOut);
      return codes;
    },
  };
}

/** A mock of the assistant's script. It asks one question. */
const script = `
window.RGSmartAssistantSDK = (() => {
  const server = new URL(document.currentScript.src).origin;
  let token = "";
  let answer = () => {};
  const add = (parent, tag, text, more) =>
    parent.appendChild(Object.assign(document.createElement(tag), { textContent: text, ...more }));
  return {
    init({ entranceCode, modalToken, language }, callback) {
      if (typeof language !== "string") throw new Error("Which language?");
      token = modalToken;
      answer = callback;
    },
    openModal() {
      const box = add(document.body, "main", "");
      box.style.cssText = "max-width:30rem;margin:0 auto;padding:16px;font:16px/1.5 system-ui";
      add(box, "h1", "Can you afford this limit?");
      add(box, "p", "It should be money that you can do without.");
      add(box, "button", "Yes, I can", {
        onclick: async () => {
          const reply = await fetch(server + "/assistant/" + encodeURIComponent(token) + "/agree", { method: "POST" });
          answer({ status: reply.ok ? "success" : "needs-review" });
        },
      });
      add(box, "button", "I'm not sure", { onclick: () => answer({ status: "needs-review" }) });
      add(add(box, "p", ""), "a", "Skip this", { id: "rg-smart-assistant-skip-link", href: "#" });
    },
  };
})();`;
