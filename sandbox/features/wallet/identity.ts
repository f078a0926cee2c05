import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { webPage } from "../../webPage";
import { playerOf } from "../players";

const withdrawalAction = 13;

/**
 * Actions for which the player wants to enter a code: `player.settings.change({ confirmation_types: [13]
 * })`.
 */
const typesOf = ({ settings }: Player) => {
  const { confirmation_types: types } = settings.value;
  return Array.isArray(types) ? types : [];
};

/**
 * Throws if the player has protected the action by a code, and this isn't it. The code is always
 * "123456".
 */
export function checkActionCode(
  player: Player,
  { confirmation_code: code }: JsonObject,
  action = withdrawalAction,
) {
  const isRight = !typesOf(player).includes(action) || code === "123456";
  if (!isRight) throw new Refusal(codes.invalidCredentials, { status: 2474 });
}

/** Confirmation of actions by a code on the phone, or by face recognition. */
export function identity(world: World) {
  const recognised = new Set<string>();

  world.command("get_client_confirmation_types", (_params, connection) => ({
    details: { ConfirmationTypes: typesOf(playerOf(connection)) },
  }));

  world.command("send_sms_to_phone_number", () => ({ result: 0 }));

  const ask = (who: string) => ({
    details: {
      isConfirmed: recognised.has(who),
      ConfirmationUrl: `http://${world.host}/faces/${encodeURIComponent(who)}`,
    },
  });
  world.command("get_legitimuz_action_confirmation_url", (_params, connection) =>
    ask(playerOf(connection).username),
  );
  world.command("get_legitimuz_action_confirmation_url_by_email", ({ email }) =>
    ask(String(email)),
  );

  world.route("GET", "/faces/:who", ({ segments: { who = "" } }) =>
    webPage(
      "Look into the camera",
      `<p><a href="/faces/${encodeURIComponent(who)}/seen">It's me</a></p>`,
    ),
  );
  world.route("GET", "/faces/:who/seen", ({ segments: { who = "" } }) => {
    recognised.add(who);
    return webPage("We know you", "<p>The app goes on by itself.</p>");
  });
}
