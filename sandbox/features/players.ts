import type { JsonMap } from "../../src/core/backend/protocol";
import { type Item, ItemStore } from "../ItemStore";
import { codes, Refusal } from "../Refusal";
import type { World } from "../World";

export interface Player {
  readonly username: string;
  readonly password: string;
  /** The player's own "user" source. To pay: `player.store.change(player.profile, { balance })`. */
  readonly store: ItemStore;
  readonly profile: Item;
}

export function players(world: World) {
  const random = world.random("players");
  const everyone = [
    createPlayer("demo", "demo", {
      id: 1001,
      username: "demo",
      name: "Demo Player",
      first_name: "Demo",
      last_name: "Player",
      email: "demo@example.com",
      currency: "EUR",
      balance: 250.5,
      bonus_balance: 0,
      frozen_balance: 0,
      is_verified: true,
    }),
  ];

  world.source("user", ({ player }) => {
    if (!player) throw new Refusal(codes.invalidCredentials);
    return player.store;
  });

  world.command("login", ({ username, password }, connection) => {
    const player = everyone.find((one) => one.username === username && one.password === password);
    if (!player) throw new Refusal(codes.invalidCredentials);
    connection.player = player;
    return {
      auth_token: Array.from({ length: 4 }, () => random.next().toString(36).slice(2)).join(""),
      user_id: player.profile.id,
      authentication_status: 0,
    };
  });

  world.command("logout", (_params, connection) => {
    if (connection.player) connection.endSubscriptions(connection.player.store);
    connection.player = undefined;
    return {};
  });
}

function createPlayer(
  username: string,
  password: string,
  fields: JsonMap & { readonly id: number },
): Player {
  const store = new ItemStore(["profile"]);
  return { username, password, store, profile: store.add(fields) };
}
