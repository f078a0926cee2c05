import type { World } from "../World";
import { webPage } from "../webPage";

const weCareId = 700;
const opened = 61_408.12;

/** Where buttons of the editors lead: another maker's product, and what players give to a good cause. */
export function homeButtons(world: World) {
  world.route("GET", "/skyline", ({ query }) => {
    const known = [...query.keys()].map((name) => `<li>${name.replace(/\W/g, "")}</li>`);
    return webPage("Skyline", `<p>What the app has told this game:</p><ul>${known.join("")}</ul>`);
  });

  const startedAt = world.clock.now;
  world.socket("/jackpots", ({ Command: command, RequestId, Data }) => {
    if (command === "getjackpots") return { Status: 200, RequestId, Data: [weCareId] };
    if (command !== "subscribe") return { Status: 0, RequestId };
    const grown = opened + Math.floor((world.clock.now - startedAt) / 1000) / 100;
    const { Currency } = Data as { Currency: string };
    return {
      Status: 200,
      RequestId,
      Data: { Id: weCareId, Currency, PoolGroup: { PoolList: [{ CollectedAmount: grown }] } },
    };
  });
}
