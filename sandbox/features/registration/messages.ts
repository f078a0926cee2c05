import type { Player } from "../../Player";

const messages = new WeakMap<Player, readonly string[]>();

/** What a player was sent, by SMS or by e-mail, the oldest first. */
export const messagesTo = (player: Player): readonly string[] => messages.get(player) ?? [];

export function sendMessage(player: Player, text: string) {
  messages.set(player, [...messagesTo(player), text]);
}
