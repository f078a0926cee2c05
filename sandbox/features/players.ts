/*
 * Creates the demo accounts and manages who is logged in on which connection. `logins` finds a
 * login by its token and outlasts a connection, `loginOf` ties a connection to its login, and
 * `connection.player` is set only once the login is confirmed. The commands for logging in,
 * restoring and the second factor all end in `enter`, which clears the connection, attaches the
 * player and ends the player's other logins. Code elsewhere gets the player through `playerOf`, so
 * it needs no login check of its own.
 */
import type { Json, JsonObject } from "../../src/core/backend/protocol";
import { type Hurdle, Player } from "../Player";
import { isJsonObject } from "../query/conditions";
import { codes, Refusal } from "../Refusal";
import type { World } from "../World";
import type { WorldConnection } from "../WorldConnection";

/** A login on one device. Until it ends, its token restores it on a new connection. */
interface Login {
  /**
   * Also the key in `logins`. Once the login is confirmed, `player.token` holds it as well.
   */
  readonly token: string;
  readonly player: Player;
  /** False while it waits for the second factor. */
  isConfirmed: boolean;
}

/** Profile fields of players whose identity isn't verified yet. */
export const unproved = { is_verified: false, active_step_state: 5 } as const;

/** The accounts to log in with. The password is always "demo", and every code is "123456". */
const profiles: readonly (JsonObject & { username: string; hurdle?: Hurdle; isNew?: boolean })[] = [
  {
    username: "demo",
    first_name: "Demo",
    last_name: "Player",
    balance: 250.5,
    reg_date: "2024-05-02 09:30:00",
    terms_and_conditions_acceptance_date: "2026-01-12 18:04:00",
    loyalty_level_id: 5,
    loyalty_level_name: "Silver 5",
    loyalty_point: 3120,
    loyalty_earned_points: 48_310.5,
    loyalty_last_earned_points: 4240,
  },
  { username: "demo-dollar", first_name: "Dora", balance: 1200, currency: "USD" },
  { username: "demo-empty", first_name: "Emil", balance: 0, ...unproved, isNew: true },
  { username: "demo-factor", first_name: "Fay", balance: 75, hurdle: "second factor" },
  { username: "demo-code", first_name: "Cora", balance: 75, hurdle: "code by phone" },
  { username: "demo-blocked", first_name: "Bo", balance: 75, hurdle: "blocked" },
  {
    username: "demo-bonus",
    first_name: "Bea",
    balance: 100,
    sport_bonus: 30,
    bonus_money: 15,
    // Not verified yet, to test the bonus that is only paid after verification.
    ...unproved,
  },
  { username: "demo-history", first_name: "Hugo", balance: 800 },
  { username: "demo-super", first_name: "Sue", balance: 20_000, is_super_dud_available: true },
  { username: "demo-linked", first_name: "Lin", balance: 75, hurdle: "code by e-mail" },
  {
    username: "demo-papers",
    first_name: "Pia",
    balance: 300,
    ...unproved,
  },
  // Must pass an identity check before anything else, if the site has "unique_gaming_account" on.
  { username: "demo-restricted", first_name: "Rea", balance: 90, is_client_restricted: true },
  // Staking ten more raises this player's level.
  {
    username: "demo-loyal",
    first_name: "Lou",
    balance: 500,
    loyalty_level_id: 6,
    loyalty_level_name: "Silver 6",
    loyalty_point: 1500.5,
    loyalty_earned_points: 21_480,
    loyalty_last_earned_points: 5990,
  },
];

/** The valid code for every confirmation, whether by SMS or e-mail. */
export const everyCode = "123456";

/**
 * `get_child_regions` turns each entry into an object: BB becomes the `Alpha2Code` and
 * "Brandenburg" the `Name`.
 */
const germanRegions = {
  BB: "Brandenburg",
  BE: "Berlin",
  BW: "Baden-Württemberg",
  BY: "Bayern",
  HB: "Bremen",
  HE: "Hessen",
  HH: "Hamburg",
  MV: "Mecklenburg-Vorpommern",
  NI: "Niedersachsen",
  NW: "Nordrhein-Westfalen",
  RP: "Rheinland-Pfalz",
  SH: "Schleswig-Holstein",
  SL: "Saarland",
  SN: "Sachsen",
  ST: "Sachsen-Anhalt",
  TH: "Thüringen",
};

/** The backend's status codes for refused logins. */
const statuses = {
  wrongPassword: 1002,
  codeNeeded: 2472,
  wrongCode: 2474,
  wrongSecondFactor: 2516,
  invalidToken: 3004,
  blocked: 3122,
} as const;

/**
 * All refused logins share one code, and the status tells them apart. The refusal is returned, not
 * thrown, so callers must write `throw`.
 */
const refuse = (reason: keyof typeof statuses) =>
  new Refusal(codes.invalidCredentials, { status: statuses[reason] });

/** Returns the connection's player. Throws a refusal if nobody is logged in. */
export function playerOf({ player }: WorldConnection): Player {
  // Uses the status of a wrong password, 1002. A connection that waits for the second factor has
  // no player yet and is refused here too.
  if (!player) throw refuse("wrongPassword");
  return player;
}

/** Player accounts and logins. Players can only be logged in once: a new login ends the former one. */
export function players(world: World) {
  const random = world.random("players");
  const logins = new Map<string, Login>();
  // The keys are weak, so a connection that is gone doesn't stay in memory because of its login.
  // The login itself stays in `logins` and can be restored.
  const loginOf = new WeakMap<WorldConnection, Login>();

  // `hurdle` and `isNew` are taken out here so that they don't become profile fields.
  for (const { hurdle, isNew = false, ...given } of profiles) {
    // Grows with the map: if that starts empty, "demo" gets 1001 and "demo-dollar" 1002. A profile
    // inserted in between shifts the ids and phone numbers of those after it.
    const id = 1001 + world.players.size;
    const profile = newProfile({ phone: `4915110${id}`, ...given }, id);
    // The time is passed as a function, so the player reads the current second at each call, not
    // the second of its creation.
    const player = new Player(given.username, "demo", profile, () => world.clock.seconds);
    player.change({ is_two_factor_authentication_enabled: hurdle === "second factor" });
    player.hurdle = hurdle;
    player.hasPast = !isNew;
    world.players.set(player.username, player);
  }

  // Detaches the player from a connection, and does no harm if there is none. Subscriptions end
  // first, while the player's stores are still at hand. The login stays in `logins`, so its token
  // still works unless the caller deletes it.
  function leave(connection: WorldConnection) {
    const { player } = connection;
    if (player) {
      connection.endSubscriptions(player.store);
      connection.endSubscriptions(player.notifications);
    }
    connection.player = undefined;
    loginOf.delete(connection);
  }

  /** Ends the player's other logins, and pushes the logout to devices that are still connected. */
  function endOthers({ player, token }: Login) {
    for (const other of logins.values()) {
      if (other.player === player && other.token !== token) logins.delete(other.token);
    }
    player.change({ logout: true, logout_source: 5 });
    for (const connection of world.connections) {
      // Skips connections that share the token that is kept: a login restored on a second
      // connection doesn't end the first.
      if (connection.player !== player || loginOf.get(connection)?.token === token) continue;
      // Must come before `leave`, which ends the subscription to the player's store and with it
      // the way for the logout to reach the device.
      connection.push();
      leave(connection);
    }
    // The store belongs to the player, not to a device, so the login that stays would otherwise
    // find the logout in it.
    player.change({ logout: undefined, logout_source: undefined });
  }

  /** Accepts tokens from before the sandbox restarted: see `restoreSnapshot`. */
  function restoreLogin(token: string): Login | undefined {
    const player = [...world.players.values()].find((one) => token !== "" && one.token === token);
    if (!player) return undefined;
    // Counts as confirmed because `enter` writes `player.token` only for confirmed logins: the
    // second factor was passed before.
    const login = { token, player, isConfirmed: true };
    logins.set(token, login);
    return login;
  }

  // Binds a login to a connection and returns the answer to the client. An unconfirmed login gets
  // status 4 and no player; after the right code this runs again with the same login and answers
  // 0.
  function enter(connection: WorldConnection, login: Login): Json {
    // Must come first, since it clears both `loginOf` and `connection.player`, which are set
    // below. It also ends subscriptions to a player who was logged in here before.
    leave(connection);
    loginOf.set(connection, login);
    if (login.isConfirmed) {
      connection.player = login.player;
      // Replaces the player's earlier token. Otherwise `restoreLogin` would still accept that one
      // after `endOthers` has deleted its login.
      login.player.token = login.token;
      endOthers(login);
    }
    return {
      auth_token: login.token,
      user_id: login.player.profile.id,
      authentication_status: login.isConfirmed ? 0 : 4,
      is_client_restricted: login.player.profile.fields.is_client_restricted === true,
    };
  }

  // The store is chosen at each "get" from the connection, so players see their own data, and
  // without a login the "get" is refused.
  world.source("user", (connection) => playerOf(connection).store);
  world.source("notifications", (connection) => playerOf(connection).notifications);

  world.command("login", ({ username, password, ...codesGiven }, connection) => {
    const { confirmation_code, mapping_verification_code } = codesGiven;
    const player = world.players.get(String(username));
    // Checked before the hurdles, so a blocked player with a wrong password gets 1002, and 3122
    // only with the right one.
    if (!player || player.password !== password) throw refuse("wrongPassword");
    const { hurdle } = player;
    if (hurdle === "blocked") throw refuse("blocked");
    if (hurdle === "code by phone" && confirmation_code !== everyCode) {
      // A login without any code asks for one with 2472; a code that doesn't match gets 2474.
      throw refuse(confirmation_code === undefined ? "codeNeeded" : "wrongCode");
    }
    if (hurdle === "code by e-mail" && mapping_verification_code !== everyCode) {
      // Keeps the first letter and the domain: "demo-linked" before the @ becomes "d***".
      const checkEmail = String(player.profile.fields.email).replace(/^(.).*@/, "$1***@");
      // This is an answer, not a refusal, and no login or token exists yet. The client has to send
      // the whole login again, with the code.
      return { HasError: true, details: [{ Key: "EmailValidation", checkEmail }] };
    }
    // In base 36 a fraction begins with "0.", which `slice` cuts off.
    const parts = Array.from({ length: 4 }, () => random.next().toString(36).slice(2));
    // Includes the time, so that a restarted sandbox doesn't repeat earlier tokens.
    const token = world.clock.now.toString(36) + parts.join("");
    // Reads the profile, not the hurdle, so a player who turns the second factor on later needs it
    // from the next login.
    const needsCode = player.profile.fields.is_two_factor_authentication_enabled === true;
    const login = { token, player, isConfirmed: !needsCode };
    logins.set(token, login);
    player.change({ last_login_date: world.clock.seconds });
    return enter(connection, login);
  });

  world.command("restore_login", ({ auth_token, user_id }, connection) => {
    const login = logins.get(String(auth_token)) ?? restoreLogin(String(auth_token));
    // Token and id must belong together. Both ids are compared as text, so 1001 and "1001" match.
    if (!login || String(login.player.profile.id) !== String(user_id)) {
      throw refuse("invalidToken");
    }
    return enter(connection, login);
  });

  world.command("apply_two_factor_authentication_code", (params, connection) => {
    const login = loginOf.get(connection);
    if (!login || params.code !== everyCode) throw refuse("wrongSecondFactor");
    // The command has two uses: a player already logged in turns the second factor on, and a
    // waiting login is completed below.
    if (login.isConfirmed) {
      login.player.change({ is_two_factor_authentication_enabled: true });
      return { result: 0 };
    }
    // Must be set before `enter`, which attaches the player only to a confirmed login.
    login.isConfirmed = true;
    return enter(connection, login);
  });

  world.command("logout", (_params, connection) => {
    // Token and player are needed before `leave`, which forgets both. With both traces of the
    // token removed, `restore_login` can't find it.
    logins.delete(loginOf.get(connection)?.token ?? "");
    if (connection.player) connection.player.token = "";
    leave(connection);
    return {};
  });

  world.command("send_verification_code_with_username", () => ({ result: 0 }));

  world.command("get_client_info", (_params, connection) => {
    // Called only for its refusal when nobody is logged in.
    playerOf(connection);
    return { details: { Occupation: "", SalaryMin: 0, SalaryMax: 0, TelegramId: "" } };
  });

  world.command("get_jwe_info", (_params, connection) => ({
    details: { jwe: `jwe-of-${playerOf(connection).username}` },
  }));

  world.command("store_fcm_token", (_params, connection) => {
    playerOf(connection);
    return { result: 0 };
  });

  world.command("get_child_regions", ({ alpha2_code: country }) => ({
    details: Object.entries(country === "de" ? germanRegions : {}).map(([code, name]) => ({
      Alpha2Code: code,
      Name: name,
    })),
  }));

  world.command("get_rates", ({ currency_name_list: names }, connection) => {
    if (!Array.isArray(names)) throw new Refusal(codes.badRequest);
    // The source is looked up at each call, and if there is none, the list of rates is empty.
    // Names without a matching currency are left out.
    const currencies = world.sources.get("config.currency")?.(connection).roots.values() ?? [];
    const rates = [...currencies].map(({ fields }) => ({
      currency: fields.iso_long,
      amount: fields.rate,
      fiat: true,
    }));
    return { details: { currencies: rates.filter(({ currency }) => names.includes(currency)) } };
  });

  // Simulates a win, a deposit or a verified identity: POST { "balance": 1000 }, and every device of the
  // player gets it.
  world.route("POST", "/sandbox/players/:username", ({ segments, body }) => {
    const player = world.players.get(segments.username ?? "");
    if (!player || !isJsonObject(body)) throw new Refusal(404, { message: "No such player" });
    const { balance, ...fields } = body;
    // Books the difference, so with 250.5 in the account a balance of 1000 books 749.5. A balance
    // that isn't a number is ignored, and doesn't reach `change` either.
    if (typeof balance === "number") player.book(balance - player.balanceOf(), "by hand");
    player.change(fields);
    return player.profile.fields;
  });
}

/**
 * Skips a missing name, so "Dora" without a last name gets no space at the end.
 */
export const fullName = ({ first_name, last_name }: JsonObject) =>
  [first_name, last_name].filter(Boolean).join(" ");

/**
 * The given fields come last and win over the defaults: "demo-dollar" keeps USD, and unproved
 * players stay unverified.
 */
export const newProfile = (given: JsonObject & { username: string }, id: number) => ({
  id,
  name: fullName(given),
  email: `${given.username}@example.com`,
  currency: "EUR",
  bonus_balance: 0,
  frozen_balance: 0,
  is_verified: true,
  terms_and_conditions_version: "2.1",
  ...given,
});
