import type { VideoStreamController } from "./VideoStreamController";

/** What can play while the player moves on. */
export interface BroadcastSource {
  readonly gameId: number;
  readonly label: string;
  readonly url: string;
  /** Goes on after a logout. */
  readonly guestAllowed: boolean;
}

export function broadcastSourcesFor(
  { current, channel, link: url }: VideoStreamController,
  gameId: number,
): readonly BroadcastSource[] {
  if (channel) return [{ gameId, label: channel.channel, url, guestAllowed: false }];
  if (!current) return [];
  const { providerId, isGuest } = current;
  return [{ gameId, label: String(providerId), url, guestAllowed: isGuest }];
}
