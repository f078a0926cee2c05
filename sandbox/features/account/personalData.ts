import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { isJsonObject } from "../../query/conditions";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { fullName, playerOf } from "../players";
import { findPlayer } from "../registration/findPlayer";

/** The backend's status codes for refused changes. */
const statuses = {
  wrongPassword: 1005,
  duplicateEmail: 1119,
  duplicatePhone: 1127,
  wrongCode: 2474,
} as const;

const refuse = (reason: keyof typeof statuses) =>
  new Refusal(codes.badRequest, { status: statuses[reason] });

/** Fields of the profile that players may change, besides their marketing consents. */
const fields = new Set([
  ...[
    "first_name",
    "last_name",
    "middle_name",
    "gender",
    "birth_date",
    "birth_region",
    "birth_city",
  ],
  ...["country_code", "province", "city", "address", "zip_code", "email", "phone"],
  ...["doc_number", "personal_id", "iban", "client_pep_status"],
  "is_two_factor_authentication_enabled",
]);

const facts: JsonObject = {
  gender: "F",
  birth_date: "1990-07-14",
  birth_region: "DE",
  birth_city: "Bremen",
  country_code: "DE",
  city: "Lübeck",
  address: "Hafenstraße 12",
  zip_code: "23552",
  is_email_verified: true,
  is_phone_verified: true,
};

/**
 * Ways to send a verification code, by the backend's numbers, with the profile's field that the code
 * verifies.
 */
const channels = {
  1: { field: "phone", parameter: "phone_number", isTaken: "duplicatePhone" },
  2: { field: "email", parameter: "email", isTaken: "duplicateEmail" },
} as const;

/** Changes to the player's profile, and verification of a new phone number or e-mail address. */
export function personalData(world: World) {
  // Only players with a history have complete data: new accounts have given only their name, and
  // verified nothing.
  for (const player of world.players.values()) {
    if (player.hasPast) player.change({ ...facts, ...player.profile.fields });
  }

  world.command("update_user", ({ user_info: given }, connection) => {
    const player = playerOf(connection);
    if (!isJsonObject(given)) throw new Refusal(codes.badRequest);
    const { password, ...changes } = given;
    const names = Object.keys(changes);
    // Marketing consents can be changed without a password: some pages with these switches don't ask for
    // one.
    const isAboutAdvertising = names.every((name) => /^(?:is_)?subscribe_to_/.test(name));
    const mayLackPassword = isAboutAdvertising && password === undefined;
    if (password !== player.password && !mayLackPassword) throw refuse("wrongPassword");
    if (!isAboutAdvertising && !names.every((name) => fields.has(name))) {
      throw new Refusal(codes.invalidField);
    }
    for (const { field, isTaken } of Object.values(channels)) {
      if (changes[field] === undefined) continue;
      checkFree(player, field, changes[field], isTaken);
      player.change({ [`is_${field}_verified`]: false });
    }
    player.change(changes);
    player.change({ name: fullName(player.profile.fields) });
    return { result: 0 };
  });

  /**
   * The phone number and e-mail address that each player's last codes went to. A code verifies only that
   * one.
   */
  const asked = new WeakMap<Player, Partial<Record<"phone" | "email", string>>>();

  world.command("send_verification_code", ({ channel_type: type, ...params }, connection) => {
    const player = playerOf(connection);
    const channel = type === 1 || type === 2 ? channels[type] : undefined;
    const contact = channel && params[channel.parameter];
    if (!channel || typeof contact !== "string" || !contact) throw new Refusal(codes.badRequest);
    checkFree(player, channel.field, contact, channel.isTaken);
    asked.set(player, { ...asked.get(player), [channel.field]: contact });
    return { result: 0 };
  });

  const prove =
    (field: "phone" | "email") =>
    (params: JsonObject, connection: Parameters<typeof playerOf>[0]) => {
      const player = playerOf(connection);
      const contact = asked.get(player)?.[field];
      if (contact === undefined || params.verification_code !== 123456) throw refuse("wrongCode");
      asked.set(player, { ...asked.get(player), [field]: undefined });
      player.change({ [field]: contact, [`is_${field}_verified`]: true });
      return { result: 0 };
    };
  world.command("verify_email", prove("email"));
  world.command("verify_phone_number", prove("phone"));

  function checkFree(player: Player, field: string, value: Json, reason: keyof typeof statuses) {
    const owner = findPlayer(world, field, value);
    if (owner && owner !== player) throw refuse(reason);
  }
}
