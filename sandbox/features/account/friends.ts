/*
 * Answers the commands about referred friends: a player's code is kept in their settings, where
 * one command writes it and another reads it, while the friends are made from fixed ids.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { playerOf } from "../players";

const day = 86_400;

/** Each player's referral code, and the friends who registered with it. */
export function friends(world: World) {
  world.command("get_reference_code", (_params, connection) => {
    const { reference_code: code } = playerOf(connection).settings.value;
    return { details: code ? [{ Code: code }] : [] };
  });

  world.command("create_reference_code", (_params, connection) => {
    const { settings, profile } = playerOf(connection);
    if (settings.value.reference_code) throw new Refusal(codes.badRequest);
    // Built from the profile's id, so that players with different ids get different codes: id 42
    // gives K7Q42.
    settings.change({ reference_code: `K7Q${profile.id}` });
    return { result: 0 };
  });

  world.command("get_refer_friend_bonuses", (_params, connection) => {
    const hasFriends = playerOf(connection).username === "demo-history";
    // The friends' ages grow with the index: 2, 22 and 82 days before the world's current time.
    const friends: readonly JsonObject[] = [5502817, 5498120, 5310044].map((ClientId, index) => ({
      ClientId,
      Created: world.clock.seconds - (2 + index * index * 20) * day,
    }));
    return { details: hasFriends ? friends : [] };
  });
}
