import type { JsonObject } from "../src/core/backend/protocol";
import { Player } from "./Player";
import type { World } from "./World";

/** What a restarted sandbox takes over from the one before, so that players stay logged in. */
export interface Snapshot {
  readonly host: string;
  readonly players: readonly {
    readonly username: string;
    readonly password: string;
    readonly token: string;
    readonly profile: JsonObject & { readonly id: number };
  }[];
}

/** Only players who are logged in or have registered here: every world has all the others. */
export const takeSnapshot = ({ host, players }: World): Snapshot => ({
  host,
  players: [...players.values()]
    .filter(({ token, hasPast }) => token !== "" || !hasPast)
    .map(({ username, password, token, profile }) => ({
      username,
      password,
      token,
      profile: { ...profile.fields, id: profile.id },
    })),
});

/** Bets aren't restored, and neither is the money of players whom every world has. */
export function restoreSnapshot(world: World, { host, players }: Snapshot) {
  world.host = host;
  for (const { username, password, token, profile } of players) {
    const player =
      world.players.get(username) ??
      new Player(username, password, profile, () => world.clock.seconds);
    player.token = token;
    world.players.set(username, player);
  }
}
