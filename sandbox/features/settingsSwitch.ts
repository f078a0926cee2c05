/*
 * Registers the same three routes for two kinds of settings, which differ only in how a name leads
 * to its `Settings` object. Each answer is the value after the request took effect, so a caller
 * needn't send a GET after a change.
 */
import { isJsonObject } from "../query/conditions";
import { Refusal } from "../Refusal";
import type { Settings } from "../Settings";
import type { World } from "../World";

/**
 * Changes the site's and each player's settings by hand while the app runs: GET shows them, POST merges
 * changes, DELETE resets them.
 */
export function settingsSwitch(world: World) {
  function add(path: string, find: (name: string) => Settings | undefined) {
    function settingsOf(name = ""): Settings {
      const settings = find(name);
      if (!settings) throw new Refusal(404, { message: `There are no settings of "${name}"` });
      return settings;
    }
    world.route("GET", path, ({ segments }) => settingsOf(segments.name).value);
    world.route("POST", path, ({ segments, body }) => {
      // Checked before the name is looked up, so a bad body for an unknown name gives 400, not
      // 404.
      if (!isJsonObject(body))
        throw new Refusal(400, { message: "Send the changes as a JSON object" });
      settingsOf(segments.name).change(body);
      return settingsOf(segments.name).value;
    });
    world.route("DELETE", path, ({ segments }) => {
      settingsOf(segments.name).reset();
      return settingsOf(segments.name).value;
    });
  }

  // Built once, but it holds the `Settings` objects themselves, so changes reach everyone who uses
  // them. Players are looked up per request instead, which also finds those added later.
  const ofSite = new Map<string, Settings>(Object.entries(world.settings));
  add("/sandbox/settings/:name", (name) => ofSite.get(name));
  add("/sandbox/players/:name/settings", (name) => world.players.get(name)?.settings);
}
