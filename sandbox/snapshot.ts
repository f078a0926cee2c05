import type { JsonObject } from "../src/core/backend/protocol";
import { Player } from "./Player";
import type { World } from "./World";

/** State that a restarted sandbox takes over from the previous one, so that players stay logged in. */
export interface Snapshot {
  readonly host: string;
  readonly players: readonly {
    readonly username: string;
    readonly password: string;
    readonly token: string;
    readonly profile: JsonObject & { readonly id: number };
  }[];
}

/**
 * Stores only players who are logged in or have registered here: every new world has the demo accounts.
 */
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

/** Of the demo accounts, which every world has, only the login is restored. Bets are never restored. */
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
