import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { listOf } from "../betslip/listOf";
import { playerOf } from "../players";

/**
 * Two-factor authentication with an authenticator app, and the actions that need a code sent to the
 * phone.
 */
export function secondFactor(world: World) {
  const random = world.random("authenticator keys");

  // Only returns the key. The first code then enables the second factor: see
  // "apply_two_factor_authentication_code".
  world.command("enable_two_factor_authentication", (_params, connection) => {
    const { username } = playerOf(connection);
    const letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZ234567";
    const draw = () => letters[Math.floor(random.next() * letters.length)];
    const secret = Array.from({ length: 16 }, draw).join("");
    const origin = `otpauth://totp/Rivolo:${username}?secret=${secret}&issuer=Rivolo`;
    return { details: { QRCodeOrigin: origin } };
  });

  world.command("save_client_confirmation_types", ({ confirmation_types: types }, connection) => {
    if (!listOf(types).every(Number.isInteger)) throw new Refusal(codes.badRequest);
    playerOf(connection).settings.change({ confirmation_types: listOf(types) });
    return { result: 0 };
  });
}
