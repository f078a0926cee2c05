import type { World } from "../World";
import { assistantScript } from "./chat/assistant";
import { companies } from "./chat/companies";
import { messenger } from "./chat/messenger";

const day = 86_400;

/** The companies whose chats a site can have, and where players talk with each other. */
export function chat(world: World) {
  const add = (path: string, script: string) => world.route("GET", path, () => script);
  world.route("GET", "/packs/js/sdk.js", () => companies.quillan(assistantScript(world)));
  add("/ekr/snippet.js", companies.zendesk);
  add("/tidio/:name.js", companies.tidio);
  add("/scripts/track.js", companies.liveAgent);
  add("/widget", companies.zohoSalesIq);
  messenger(world);
  // Long enough ago to read along in the players' chat, but not to write.
  world.players.get("demo-history")?.change({ last_deposit_time: world.clock.seconds - 11 * day });
}
