import type { JsonObject } from "../../../src/core/backend/protocol";
import { Player } from "../../Player";
import { isJsonObject } from "../../query/conditions";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { webPage } from "../../webPage";
import { newProfile, unproved } from "../players";
import { findByLogin, findPlayer } from "./findPlayer";
import { sendMessage } from "./messages";

/** The backend's status codes for refused registrations. */
const statuses = {
  duplicateLogin: 1118,
  duplicateEmail: 1119,
  duplicatePersonalId: 1122,
  duplicatePhone: 1127,
  shortPassword: 2088,
  wrongCode: 2474,
} as const;

const refuse = (reason: keyof typeof statuses) =>
  new Refusal(codes.invalidCredentials, { status: statuses[reason] });

/** Fields that must be unique, with the reason for the refusal. */
const unique = [
  ["email", "duplicateEmail"],
  ["username", "duplicateLogin"],
  ["phone", "duplicatePhone"],
  ["personal_id", "duplicatePersonalId"],
] as const;

/** The code that every phone gets. */
export const phoneCode = "123456";

/** Registers players. They can log in with their username, e-mail address or phone number. */
export function account(world: World) {
  const random = world.random("registration");

  world.command("register_user", ({ user_info: given }) => {
    if (!isJsonObject(given)) throw new Refusal(codes.badRequest);
    for (const [key, reason] of unique)
      if (findPlayer(world, key, given[key])) throw refuse(reason);
    const { password = "", confirmation_code, ...known } = given;
    if (String(password).length < 6) throw refuse("shortPassword");
    if (confirmation_code !== undefined && confirmation_code !== phoneCode)
      throw refuse("wrongCode");
    const username = String(given.username || given.email || given.phone || random.next());
    const id = 1001 + world.players.size;
    const profile = newProfile({ ...readProfile(known), username }, id);
    const player = new Player(username, String(password), profile, () => world.clock.seconds);
    world.players.set(username, player);
    sendMessage(player, `Is this your address? Then open http://${world.host}/welcome/${username}`);
    return { details: { uid: id } };
  });

  world.route("GET", "/welcome/:username", ({ segments: { username = "" } }) => {
    world.players.get(username)?.change({ is_email_verified: true });
    return webPage("We know your address now", "<p>You can log in.</p>");
  });

  const logIn = world.commands.get("login")!;
  world.command("login", ({ username, ...params }, connection) => {
    const player = findByLogin(world, username);
    return logIn({ ...params, username: player?.username ?? username ?? "" }, connection);
  });
}

/**
 * The profile of a new player. In countries with terms of their own, the request names the accepted
 * version; elsewhere, players accept the current one.
 */
const readProfile = ({
  currency_name,
  terms_and_conditions_version: terms,
  ...given
}: JsonObject) => ({
  ...given,
  ...(typeof terms === "string" && { terms_and_conditions_version: terms }),
  currency: currency_name ?? "EUR",
  balance: 0,
  ...unproved,
});
