import type { JsonMap } from "../../src/core/backend/protocol";
import { isMap } from "../query/conditions";
import { Query } from "../query/Query";
import type { World } from "../World";

/** Which games can be watched, and with whom. Guests may know, too. */
export function streams(world: World) {
  const get = world.commands.get("get");
  let subscriptions = 0;

  world.command("get", (params, connection) => {
    const { source, what } = params;
    const wantsStreams = source === "notifications" && isMap(what) && "partner_streams" in what;
    if (!wantsStreams) return get?.(params, connection) ?? {};
    const query = new StreamsQuery(world);
    const subid = `streams-${++subscriptions}`;
    connection.subscriptions.set(subid, query);
    query.follow();
    return { subid, data: query.read() };
  });
}

/** The games with a stream, told as the partner's streams are. */
class StreamsQuery extends Query {
  constructor({ sport, clock }: World) {
    const where = { game: { video_provider: { "@gt": 0 } } };
    super(sport.store, { what: { game: ["video_provider"] }, where }, () => clock.seconds);
  }

  override read(): JsonMap {
    const { game } = super.read();
    const configs = Object.entries(isMap(game) ? game : {}).map(([id, fields]) => [
      id,
      [{ provider_id: isMap(fields) ? fields.video_provider : 0, video_id: id, is_guest: true }],
    ]);
    this.tree = { stream_configs: Object.fromEntries(configs), channels: [] };
    return this.tree;
  }
}
