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
  // The last deposit is recent enough for this player to read the players' chat, but too old to write in
  // it.
  world.players.get("demo-history")?.change({ last_deposit_time: world.clock.seconds - 11 * day });
}
