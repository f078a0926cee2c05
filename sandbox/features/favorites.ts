/*
 * Keeps one document of favourite teams for each player, in memory only. The three commands read,
 * replace and delete it, and find it by the player of the connection.
 */
import type { JsonObject } from "../../src/core/backend/protocol";
import type { Player } from "../Player";
import { isJsonObject } from "../query/conditions";
import { codes, Refusal } from "../Refusal";
import type { World } from "../World";
import { playerOf } from "./players";

/** The teams that players follow. */
export function favorites(world: World) {
  const documents = new Map<Player, JsonObject>();
  let ids = 0;

  world.command("get_user_data_personalization", ({ resource }, connection) => {
    const document = documents.get(playerOf(connection));
    const isWanted = Array.isArray(resource) && resource.includes("sportFavoriteTeams");
    return { details: { data: isWanted && document ? { sportFavoriteTeams: document } : {} } };
  });

  world.command("set_user_data_personalization", ({ configs }, connection) => {
    if (!isJsonObject(configs)) throw new Refusal(codes.badRequest);
    const player = playerOf(connection);
    // Saving again keeps the document's id, so an id that the app already has stays valid for
    // deleting.
    const _id = documents.get(player)?._id ?? `document${++ids}`;
    documents.set(player, { _id, configs });
    return { details: { _id } };
  });

  world.command("delete_user_resources_personalization", ({ _id }, connection) => {
    const player = playerOf(connection);
    // The id must be that of the player's own document; another player's is refused.
    if (documents.get(player)?._id !== _id) throw new Refusal(codes.badRequest);
    documents.delete(player);
    return { details: {} };
  });
}
