import type { JsonObject } from "../../src/core/backend/protocol";
import { isJsonObject } from "../query/conditions";
import { Query } from "../query/Query";
import { codes, Refusal } from "../Refusal";
import type { World } from "../World";
import { playingField } from "./streams/playingField";

/** A channel that shows all races. */
const raceChannel = { provider_id: 7, channel: "RACING1", channel_name: "Racing One" };

/** Which games have a video stream, and the streams' addresses. Guests get the list, too. */
export function streams(world: World) {
  const get = world.commands.get("get");
  let subscriptions = 0;

  world.command("get", (params, connection) => {
    const { source, what } = params;
    const wantsStreams =
      source === "notifications" && isJsonObject(what) && "partner_streams" in what;
    if (!wantsStreams) return get?.(params, connection) ?? {};
    const query = new StreamsQuery(world);
    const subid = `streams-${++subscriptions}`;
    connection.subscriptions.set(subid, query);
    query.follow();
    return { subid, data: query.read() };
  });

  const addressOf = (id: unknown) => {
    if (!id) throw new Refusal(codes.badRequest);
    return `http://${world.host}/streams/${encodeURIComponent(String(id))}`;
  };
  world.command("video_url_iframe", ({ video_id: id }) => ({ data: addressOf(id) }));
  world.command("get_game_link", ({ video_id: id }) => ({ details: { Link: addressOf(id) } }));
  world.route("GET", "/streams/:id", () => playingField);
}

/** Games with a stream, in the format of "partner_streams". */
class StreamsQuery extends Query {
  constructor({ sport, clock }: World) {
    const where = { game: { video_provider: { "@gt": 0 } } };
    super(sport.store, { what: { game: ["video_provider"] }, where }, clock.seconds);
  }

  override read(): JsonObject {
    const { game } = super.read();
    const configs = Object.entries(isJsonObject(game) ? game : {}).map(([id, fields]) => [
      id,
      [
        {
          provider_id: isJsonObject(fields) ? fields.video_provider : 0,
          video_id: id,
          // Every fourth game is only for logged-in players, every eighth only for those with a balance.
          is_guest: Number(id) % 4 !== 0,
          allow_zero_balance: Number(id) % 8 !== 0,
        },
      ],
    ]);
    this.tree = { stream_configs: Object.fromEntries(configs), channels: [raceChannel] };
    return this.tree;
  }
}
