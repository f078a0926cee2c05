import type { World } from "../World";
import { assistantScript } from "./chat/assistant";
import { companies } from "./chat/companies";
import { messenger } from "./chat/messenger";

const day = 86_400;

/** Scripts of the third-party support chats that a site can have, and the players' own chat. */
export function chat(world: World) {
  const add = (path: string, script: string) => world.route("GET", path, () => script);
  world.route("GET", "/packs/js/sdk.js", () => companies.quillan(assistantScript(world)));
  add("/ekr/snippet.js", companies.zendesk);
  add("/tidio/:name.js", companies.tidio);
  add("/scripts/track.js", companies.liveAgent);
  add("/widget", companies.zohoSalesIq);
  messenger(world);
  // This player's last deposit is too old for writing in the players' chat: the app allows ten days.
  // Reading still works.
  world.players.get("demo-history")?.change({ last_deposit_time: world.clock.seconds - 11 * day });
}
