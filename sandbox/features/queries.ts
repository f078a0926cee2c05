import type { Json } from "../../src/core/backend/protocol";
import { Query } from "../query/Query";
import { codes, Refusal } from "../Refusal";
import type { World } from "../World";
import type { WorldConnection } from "../WorldConnection";

/** The commands "get", for all sources that other features add, and "unsubscribe". */
export function queries(world: World) {
  let subscriptions = 0;

  world.command("get", (params, connection) => {
    const storeOf = world.sources.get(String(params.source));
    if (!storeOf) throw new Refusal(codes.invalidSource);
    const query = new Query(storeOf(connection), params, world.clock.seconds);
    if (params.subscribe !== true) return query.read();
    subscriptions++;
    const subid = String(subscriptions);
    connection.subscriptions.set(subid, query);
    query.follow();
    return { subid, data: query.read() };
  });

  world.command("unsubscribe", ({ subid }, connection) => unsubscribe([subid], connection));

  world.command("unsubscribe_bulk", ({ subids }, connection) => {
    if (!Array.isArray(subids)) throw new Refusal(codes.badRequest);
    return unsubscribe(subids, connection);
  });
}

/**
 * Ends the subscriptions with these ids. Unknown ids lead to a refusal, but the other subscriptions
 * still end.
 */
function unsubscribe(subids: readonly (Json | undefined)[], { subscriptions }: WorldConnection) {
  const known = subids.map(String).filter((subid) => {
    subscriptions.get(subid)?.end();
    return subscriptions.delete(subid);
  });
  if (known.length < subids.length) throw new Refusal(codes.subscriptionNotFound);
  return {};
}
