import type { Backend } from "@/core/backend/Backend";
import { isMap } from "@/core/backend/isMap";
import type { Command, Json, JsonMap } from "@/core/backend/protocol";
import { type SubscribedTree, TreeSubscription } from "@/core/backend/TreeSubscription";

/** This provider's streams are a few seconds behind the game; all others are many. */
const fastTvProvider = 46;

const request: Command = {
  command: "get",
  params: { source: "notifications", what: { partner_streams: [] } },
  rid: "GET_PARTNER_STREAMS_CONFIG",
};

/** Which games can be watched. */
export class PartnerStreamsController extends TreeSubscription {
  constructor(
    backend: Backend,
    private readonly streams = new StreamTable(),
  ) {
    super(backend, streams);
  }

  start() {
    this.open(() => request);
  }

  hasVideoStream(gameId: number): boolean {
    return this.streams.providers.has(gameId);
  }

  isFastTvStream(gameId: number): boolean {
    return this.streams.providers.get(gameId) === fastTvProvider;
  }
}

/** The provider of each game's stream. */
class StreamTable implements SubscribedTree {
  readonly providers = new Map<number, number>();

  replaceAll(tree: JsonMap) {
    this.providers.clear();
    this.applyUpdate(tree);
  }

  applyUpdate({ stream_configs: configs }: JsonMap) {
    if (!isMap(configs)) return;
    for (const [gameId, streams] of Object.entries(configs)) {
      const provider = readProvider(streams);
      if (provider === undefined) this.providers.delete(Number(gameId));
      else this.providers.set(Number(gameId), provider);
    }
  }
}

/** A game may have several streams. The first one counts. */
function readProvider(streams: Json | undefined): number | undefined {
  const stream = Array.isArray(streams) ? streams[0] : undefined;
  return isMap(stream) ? Number(stream.provider_id ?? 0) : undefined;
}
