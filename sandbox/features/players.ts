import type { Json, JsonMap } from "../../src/core/backend/protocol";
import { type Item, ItemStore } from "../ItemStore";
import { isMap } from "../query/conditions";
import { codes, Refusal } from "../Refusal";
import type { World } from "../World";
import type { WorldConnection } from "../WorldConnection";

export interface Player {
  readonly username: string;
  readonly password: string;
  /** The player's own "user" source. To pay: `player.store.change(player.profile, { balance })`. */
  readonly store: ItemStore;
  readonly profile: Item;
  readonly notifications: ItemStore;
  readonly hurdle?: Hurdle;
}

/** What stands between the right password and the account. */
type Hurdle = "second factor" | "code by phone" | "blocked";

/** One login, from one device. Its token restores it on a new connection until it ends. */
interface Login {
  readonly token: string;
  readonly player: Player;
  /** False while it waits for the second factor. */
  isConfirmed: boolean;
}

/** Whom to log in as. The password is always "demo", and so is every code "123456". */
const profiles: readonly (JsonMap & { username: string; hurdle?: Hurdle })[] = [
  { username: "demo", first_name: "Demo", last_name: "Player", balance: 250.5 },
  { username: "demo-dollar", first_name: "Dora", balance: 1200, currency: "USD" },
  { username: "demo-empty", first_name: "Emil", balance: 0, is_verified: false },
  { username: "demo-factor", first_name: "Fay", balance: 75, hurdle: "second factor" },
  { username: "demo-code", first_name: "Cora", balance: 75, hurdle: "code by phone" },
  { username: "demo-blocked", first_name: "Bo", balance: 75, hurdle: "blocked" },
];

const code = "123456";

/** Why the backend says no: its own codes for a player's requests. */
const statuses = {
  wrongPassword: 1002,
  codeNeeded: 2472,
  wrongCode: 2474,
  wrongSecondFactor: 2516,
  invalidToken: 3004,
  blocked: 3122,
} as const;

const refuse = (reason: keyof typeof statuses) =>
  new Refusal(codes.invalidCredentials, { status: statuses[reason] });

/** Players and their logins: one device at a time, as the last one to log in sees it. */
export function players(world: World) {
  const random = world.random("players");
  const everyone = profiles.map(createPlayer);
  const logins = new Map<string, Login>();
  const loginOf = new WeakMap<WorldConnection, Login>();

  const playerOf = ({ player }: WorldConnection): Player => {
    if (!player) throw refuse("wrongPassword");
    return player;
  };

  function leave(connection: WorldConnection) {
    const { player } = connection;
    if (player) {
      connection.endSubscriptions(player.store);
      connection.endSubscriptions(player.notifications);
    }
    connection.player = undefined;
    loginOf.delete(connection);
  }

  /** Ends the player's other logins, and tells the devices that are still there. */
  function endOthers({ player, token }: Login) {
    for (const other of logins.values()) {
      if (other.player === player && other.token !== token) logins.delete(other.token);
    }
    player.store.change(player.profile, { logout: true, logout_source: 5 });
    for (const connection of world.connections) {
      if (connection.player !== player || loginOf.get(connection)?.token === token) continue;
      connection.push();
      leave(connection);
    }
    player.store.change(player.profile, { logout: undefined, logout_source: undefined });
  }

  function enter(connection: WorldConnection, login: Login): Json {
    leave(connection);
    loginOf.set(connection, login);
    if (login.isConfirmed) {
      connection.player = login.player;
      endOthers(login);
    }
    return {
      auth_token: login.token,
      user_id: login.player.profile.id,
      authentication_status: login.isConfirmed ? 0 : 4,
    };
  }

  world.source("user", (connection) => playerOf(connection).store);
  world.source("notifications", (connection) => playerOf(connection).notifications);

  world.command("login", ({ username, password, confirmation_code }, connection) => {
    const player = everyone.find((one) => one.username === username && one.password === password);
    if (!player) throw refuse("wrongPassword");
    const { hurdle } = player;
    if (hurdle === "blocked") throw refuse("blocked");
    if (hurdle === "code by phone" && confirmation_code !== code) {
      throw refuse(confirmation_code === undefined ? "codeNeeded" : "wrongCode");
    }
    const token = Array.from({ length: 4 }, () => random.next().toString(36).slice(2)).join("");
    const login = { token, player, isConfirmed: hurdle !== "second factor" };
    logins.set(token, login);
    return enter(connection, login);
  });

  world.command("restore_login", ({ auth_token, user_id }, connection) => {
    const login = logins.get(String(auth_token));
    if (!login || String(login.player.profile.id) !== String(user_id)) {
      throw refuse("invalidToken");
    }
    return enter(connection, login);
  });

  world.command("apply_two_factor_authentication_code", (params, connection) => {
    const login = loginOf.get(connection);
    if (!login || params.code !== code) throw refuse("wrongSecondFactor");
    login.isConfirmed = true;
    return enter(connection, login);
  });

  world.command("logout", (_params, connection) => {
    logins.delete(loginOf.get(connection)?.token ?? "");
    leave(connection);
    return {};
  });

  world.command("send_verification_code_with_username", () => ({ result: 0 }));

  world.command("get_client_info", (_params, connection) => {
    playerOf(connection);
    return { details: { Occupation: "", SalaryMin: 0, SalaryMax: 0, TelegramId: "" } };
  });

  world.command("get_jwe_info", (_params, connection) => ({
    details: { jwe: `jwe-of-${playerOf(connection).username}` },
  }));

  world.command("get_children_balances", (_params, connection) => {
    playerOf(connection);
    return { details: [] };
  });

  world.command("get_remaining_session_duration", (_params, connection) => {
    playerOf(connection);
    return { details: {} };
  });

  world.command("get_rates", ({ currency_name_list: names }, connection) => {
    if (!Array.isArray(names)) throw new Refusal(codes.badRequest);
    const currencies = world.sources.get("config.currency")?.(connection).roots.values() ?? [];
    const rates = [...currencies].map(({ fields }) => ({
      currency: fields.iso_long,
      amount: fields.rate,
      fiat: true,
    }));
    return { details: { currencies: rates.filter(({ currency }) => names.includes(currency)) } };
  });

  // A win, a deposit, a proved identity: POST { "balance": 1000 } and every device of the player sees it.
  world.route("POST", "/sandbox/players/:username", ({ segments, body }) => {
    const player = everyone.find(({ username }) => username === segments.username);
    if (!player || !isMap(body)) throw new Refusal(404, { message: "No such player" });
    player.store.change(player.profile, body);
    return player.profile.fields;
  });
}

function createPlayer(
  { hurdle, ...given }: JsonMap & { username: string; hurdle?: Hurdle },
  index: number,
): Player {
  const store = new ItemStore(["profile"]);
  const profile = store.add({
    id: 1001 + index,
    name: [given.first_name, given.last_name].filter(Boolean).join(" "),
    email: `${given.username}@example.com`,
    currency: "EUR",
    bonus_balance: 0,
    frozen_balance: 0,
    is_verified: true,
    is_two_factor_authentication_enabled: hurdle === "second factor",
    ...given,
  });
  const notifications = new ItemStore(["user"]);
  return { username: given.username, password: "demo", store, profile, notifications, hurdle };
}
