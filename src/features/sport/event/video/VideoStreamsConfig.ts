import type { Json, JsonObject } from "@/core/backend/protocol";
import type { SubscribedTree } from "@/core/backend/TreeSubscription";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { objectsOf } from "@/core/parsing/listOf";
import { asBoolean, asInteger, asNumber, toText } from "@/core/parsing/singleValues";

/**
 * The provider of "Fast TV": its streams are only a few seconds behind the game, all others much more.
 */
export const fastTvProvider = 46;

/** A game's stream, without its URL: that is loaded when the player wants to watch. */
export interface VideoStreamConfig {
  readonly providerId: number;
  /** The provider's id of the stream, as received: it's only compared and sent back. */
  readonly videoId: Json | undefined;
  readonly sportId: number;
  readonly assetId: string;
  readonly allowZeroBalance: boolean;
  /** Whether guests may watch it. */
  readonly isGuest: boolean;
}

/** A channel that shows one race after the other. */
export interface VideoChannel {
  readonly providerId: number;
  readonly channel: string;
  readonly channelName: string;
}

/** All streams that the partner offers, kept current by pushes. */
export class VideoStreamsConfig implements SubscribedTree {
  readonly configs = new Map<number, VideoStreamConfig>();
  channels: readonly VideoChannel[] = [];

  get isEmpty(): boolean {
    return this.configs.size === 0 && this.channels.length === 0;
  }

  replaceAll({ stream_configs: configs, channels }: JsonObject) {
    this.configs.clear();
    this.channels = objectsOf(channels).map(readChannel);
    if (!isJsonObject(configs)) return;
    for (const [gameId, streams] of Object.entries(configs)) this.set(Number(gameId), streams);
  }

  applyUpdate({ stream_configs: configs }: JsonObject) {
    if (!isJsonObject(configs)) return;
    const news = Object.entries(configs);
    // Removals first, since a video may move from one game to another.
    for (const [key, streams] of news) if (!firstOf(streams)) this.configs.delete(Number(key));
    for (const [key, streams] of news) {
      const gameId = Number(key);
      if (!this.isTaken(gameId, firstOf(streams)?.video_id)) this.set(gameId, streams);
    }
  }

  private set(gameId: number, streams: Json | undefined) {
    const stream = firstOf(streams);
    if (stream) this.configs.set(gameId, readStream(stream));
    else this.configs.delete(gameId);
  }

  /** Whether the video already belongs to another game, which then keeps it. */
  private isTaken(gameId: number, videoId: Json | undefined): boolean {
    if (videoId === undefined || videoId === null) return false;
    return [...this.configs].some(([id, known]) => id !== gameId && known.videoId === videoId);
  }
}

/** A game may have several streams. The first one counts. */
function firstOf(streams: Json | undefined): JsonObject | undefined {
  const stream = Array.isArray(streams) ? streams[0] : undefined;
  return isJsonObject(stream) ? stream : undefined;
}

const readStream = (stream: JsonObject): VideoStreamConfig => ({
  providerId: asInteger(stream.provider_id) ?? 0,
  videoId: stream.video_id,
  sportId: asInteger(stream.sport_id) ?? 0,
  assetId: toText(stream.asset_id),
  allowZeroBalance: readSwitch(stream.allow_zero_balance),
  isGuest: readSwitch(stream.is_guest),
});

const readChannel = (channel: JsonObject): VideoChannel => ({
  providerId: asInteger(channel.provider_id) ?? 0,
  channel: toText(channel.channel),
  channelName: toText(channel.channel_name),
});

/** Some providers send "true" as text. */
const readSwitch = (raw: Json | undefined): boolean =>
  asBoolean(raw) ?? ((asNumber(raw) ?? 0) !== 0 || toText(raw).toLowerCase() === "true");
