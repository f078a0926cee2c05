import type { VideoStreamController } from "./VideoStreamController";

/** A stream that can go on playing on other pages. */
export interface BroadcastSource {
  readonly gameId: number;
  readonly label: string;
  readonly url: string;
  /** Whether it continues after a logout. */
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
