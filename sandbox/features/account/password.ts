/*
 * Replaces the player's password once the current one and any code that is needed have been
 * checked; a refused check throws, so the old password stays.
 */
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { listOf } from "../betslip/listOf";
import { playerOf } from "../players";
import { checkActionCode } from "../wallet/identity";

/** The backend's number for a password change, among the actions that can need a code. */
const passwordChange = 3;

export function password(world: World) {
  world.command("update_user_password", (params, connection) => {
    const player = playerOf(connection);
    // Looked up on each request, so a change to the partner's settings applies from the next one
    // on.
    const needsCode = listOf(world.settings.partner.value.sms_restrictions).includes(
      passwordChange,
    );
    if (params.password !== player.password) throw new Refusal(codes.badRequest, { status: 1005 });
    if (needsCode && params.confirmation_code !== "123456") {
      throw new Refusal(codes.badRequest, { status: 2474 });
    }
    // The result isn't used, so this call can stop the change only by throwing.
    checkActionCode(player, params, passwordChange);
    player.password = String(params.new_password);
    return { result: 0 };
  });
}
