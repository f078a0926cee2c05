import type { JsonObject } from "../../../src/core/backend/protocol";
import { Player } from "../../Player";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { WorldConnection } from "../../WorldConnection";
import { everyCode, newProfile, playerOf } from "../players";

/** The accounts of "demo-wallets", the main one first. */
const wallets = [
  { currency: "EUR", balance: 500 },
  { currency: "USD", balance: 120 },
  { currency: "KZQ", balance: 3000 },
];

/** The site's own crypto token, the default in requests without a currency. */
const token = "KZQ";

/** A player with accounts in several currencies. The backend treats each account as a player. */
export function currencies(world: World) {
  const accounts = wallets.map(({ currency, balance }, index) => {
    const username = index === 0 ? "demo-wallets" : `demo-wallets-${currency.toLowerCase()}`;
    const id = 2001 + index;
    const profile = {
      id,
      username,
      first_name: "Wanda",
      name: "Wanda",
      email: "demo-wallets@example.com",
      currency,
      balance,
      bonus_balance: 0,
      frozen_balance: 0,
      is_verified: true,
      terms_and_conditions_version: "2.1",
      ...(index > 0 && { owner_id: 2001 }),
    };
    const account = new Player(username, "demo", profile, () => world.clock.seconds);
    account.hasPast = true;
    world.players.set(username, account);
    return account;
  });
  const currencyOf = ({ profile }: Player) => String(profile.fields.currency);

  /** For each account, all accounts of the same player, the main one first. */
  const families = new WeakMap(accounts.map((account) => [account, accounts]));
  const familyOf = (player: Player) => families.get(player) ?? [player];

  /** Opens the account in the site's crypto token when a player first switches to it. */
  function openTokenAccount(main: Player): Player {
    const { id, fields } = main.profile;
    const { first_name, name, email, is_verified, terms_and_conditions_version } = fields;
    const username = `${main.username}-${token.toLowerCase()}`;
    const known = { first_name, name, email, is_verified, terms_and_conditions_version };
    const profile = newProfile(
      { ...known, username, currency: token, balance: 0, owner_id: id },
      1001 + world.players.size,
    );
    const account = new Player(username, main.password, profile, () => world.clock.seconds);
    world.players.set(username, account);
    const family = [...familyOf(main), account];
    for (const member of family) families.set(member, family);
    return account;
  }

  /**
   * Logs in to another of the player's accounts, on a new connection. The current session continues
   * until the app uses the new login token.
   */
  function openSession(account: Player | undefined) {
    if (!account) throw new Refusal(codes.badRequest);
    const connection = new WorldConnection(world);
    const carryOut = (command: string, params: JsonObject) =>
      world.commands.get(command)!(params, connection) as JsonObject;
    const { username, password } = account;
    // Passes the login's code checks: the player has already passed them for the current account.
    const codesGiven = { confirmation_code: everyCode, mapping_verification_code: everyCode };
    const answer = carryOut("login", { username, password, ...codesGiven });
    if (!connection.player) carryOut("apply_two_factor_authentication_code", { code: everyCode });
    const { auth_token: Token = "", user_id: UserId = 0 } = answer;
    return { Token, UserId };
  }

  world.command("get_child_session", ({ currency_id = token }, connection) => {
    const family = familyOf(playerOf(connection));
    const main = family[0]!;
    const child =
      family.find((account) => account !== main && currencyOf(account) === currency_id) ??
      (currency_id === token ? openTokenAccount(main) : undefined);
    return { details: { ...openSession(child), ParentCurrency: currencyOf(main) } };
  });

  world.command("get_parent_session", (_params, connection) => ({
    details: openSession(familyOf(playerOf(connection))[0]),
  }));

  // The balances of all of a player's accounts, the main one included. Empty if there is only one.
  world.command("get_children_balances", (_params, connection) => {
    const family = familyOf(playerOf(connection));
    const details = family.map((account) => ({
      ClientId: account.profile.id,
      CurrencyId: currencyOf(account),
      Balance: account.balanceOf(),
    }));
    return { details: family.length > 1 ? details : [] };
  });
}
