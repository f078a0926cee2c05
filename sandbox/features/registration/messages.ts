import type { Player } from "../../Player";

const messages = new WeakMap<Player, readonly string[]>();

/** SMS and e-mails sent to a player, oldest first. */
export const messagesTo = (player: Player): readonly string[] => messages.get(player) ?? [];

export function sendMessage(player: Player, text: string) {
  messages.set(player, [...messagesTo(player), text]);
}
