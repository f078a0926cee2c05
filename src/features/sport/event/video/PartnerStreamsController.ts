import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import { retryWithBackoff } from "@/core/backend/retryWithBackoff";
import { TreeSubscription } from "@/core/backend/TreeSubscription";
import { after } from "@/core/time/timers";
import type { BroadcastSource } from "./BroadcastSource";
import {
  fastTvProvider,
  type VideoChannel,
  type VideoStreamConfig,
  VideoStreamsConfig,
} from "./VideoStreamsConfig";

/**
 * Exponential backoff in ms for reloading an empty list of streams: 3 s, doubled up to a minute, so that
 * the first match of the evening isn't missed.
 */
const minBackoff = 3000;
const maxBackoff = 60_000;

const request: Command = {
  command: "get",
  params: { source: "notifications", what: { partner_streams: [] } },
  rid: "GET_PARTNER_STREAMS_CONFIG",
};

/**
 * The video streams that games have, and the one that is playing, which goes on when the player opens
 * another page.
 */
export class PartnerStreamsController extends TreeSubscription {
  /** The streams of the playing game; empty if none is playing. */
  sources: readonly BroadcastSource[] = [];
  selected?: BroadcastSource;
  private backoff = minBackoff;

  constructor(
    backend: Backend,
    private readonly config = new VideoStreamsConfig(),
  ) {
    super(backend, config);
  }

  start() {
    this.own(this.addListener(() => this.reloadIfEmpty()));
    this.own(retryWithBackoff(this));
    this.open(() => request);
  }

  get channels(): readonly VideoChannel[] {
    return this.config.channels;
  }

  streamConfigFor(gameId: number): VideoStreamConfig | undefined {
    return this.config.configs.get(gameId);
  }

  hasVideoStream(gameId: number): boolean {
    return this.config.configs.has(gameId);
  }

  isFastTvStream(gameId: number): boolean {
    return this.streamConfigFor(gameId)?.providerId === fastTvProvider;
  }

  get hasPlayableStream(): boolean {
    return Boolean(this.selected?.url);
  }

  /** Plays the first of these streams. */
  play(sources: readonly BroadcastSource[]) {
    this.sources = sources;
    this.selected = sources[0];
    this.notify();
  }

  select(source: BroadcastSource) {
    this.selected = source;
    this.notify();
  }

  clearSelectionAndNotify() {
    this.play([]);
  }

  /** Call it on logout: stops a stream that guests may not watch. */
  dropGuestStreams() {
    if (this.selected && !this.selected.guestAllowed) this.clearSelectionAndNotify();
  }

  /**
   * Just after its start, the backend may answer with an empty list, and sends no push when it has the
   * streams.
   */
  private reloadIfEmpty() {
    if (this.status !== "loaded" || !this.config.isEmpty) return;
    const reload = () => {
      this.backoff = Math.min(2 * this.backoff, maxBackoff);
      this.refresh();
    };
    this.own(after(this.backoff, reload), "reload");
  }
}
