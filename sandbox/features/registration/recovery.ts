/*
 * Helps players back into their accounts. Each command finds the player by e-mail address or phone
 * number, refuses with a status if there is none, and otherwise leaves a message in the player's
 * mailbox instead of sending it. A route shows that mailbox, and the link in an unblocking message
 * leads to another route here, which lifts the block.
 */
import type { Player } from "../../Player";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { webPage } from "../../webPage";
import { phoneCode } from "./account";
import { findPlayer } from "./findPlayer";
import { messagesTo, sendMessage } from "./messages";

/** The backend's status codes for refused requests. */
const statuses = {
  wrongPassword: 1002,
  unknownEmail: 2024,
  wrongCode: 2474,
  unknownPhone: 2549,
} as const;

const refuse = (reason: keyof typeof statuses) =>
  new Refusal(codes.invalidCredentials, { status: statuses[reason] });

/** The number in `sms_restrictions` if a password reset needs a code by SMS. */
const passwordReset = 6;

/**
 * Recovery of usernames, passwords and blocked accounts. To read the messages sent to a player: `curl
 * localhost:4100/sandbox/messages/demo`.
 */
export function recovery(world: World) {
  const random = world.random("recovery");

  // Ends a command: the reply only reports success, and the actual information is in the message.
  const tell = (player: Player, text: string) => {
    sendMessage(player, text);
    return { result: 0 };
  };

  // Replaces the password at once, so the old one stops working before the message is read.
  const resetPassword = (player: Player) => {
    player.password = `new-${Math.floor(random.between(1000, 10_000))}`;
    return tell(player, `Your new password: ${player.password}`);
  };

  world.command("forgot_password", ({ email }) => {
    const player = findPlayer(world, "email", email);
    if (!player) throw refuse("unknownEmail");
    return resetPassword(player);
  });

  world.command("reset_password_via_sms", ({ key, reset_code }) => {
    const player = findPlayer(world, "phone", key);
    if (!player) throw refuse("unknownPhone");
    const { sms_restrictions: actions } = world.settings.partner.value;
    // A list like [2, 6] asks for the code, [2] doesn't, and neither does a setting that isn't a
    // list.
    const needsCode = Array.isArray(actions) && actions.includes(passwordReset);
    if (needsCode && reset_code !== phoneCode) throw refuse("wrongCode");
    return resetPassword(player);
  });

  world.command("send_username_by_sms", ({ phone, password }) => {
    const player = findPlayer(world, "phone", phone);
    // An unknown number and a wrong password get the same status, so the reply doesn't reveal
    // which of them was wrong.
    if (!player || player.password !== password) throw refuse("wrongPassword");
    return tell(player, `Your username: ${player.username}`);
  });

  world.command("send_wrong_login_attempts_reset_code", ({ email }) => {
    const player = findPlayer(world, "email", email);
    if (!player) throw refuse("unknownEmail");
    return tell(player, `Unblock your account: http://${world.host}/unblock/${player.username}`);
  });

  // Only reports success; no message is stored.
  world.command("send_account_link_verification", () => ({ result: 0 }));

  world.route("GET", "/unblock/:username", ({ segments: { username = "" } }) => {
    const player = world.players.get(username);
    // Lifts this one hurdle and leaves any other in place. The page is the same either way, even
    // for an unknown username.
    if (player?.hurdle === "blocked") player.hurdle = undefined;
    return webPage("Your account is open again", "<p>You can log in now.</p>");
  });

  world.route("GET", "/sandbox/messages/:username", ({ segments: { username = "" } }) => {
    const player = world.players.get(username);
    // An unknown username gives an empty list, just like a player without messages.
    return player ? messagesTo(player) : [];
  });
}
