/*
 * Builds a backend resource whose value is a sorted list of shops. It passes the answer to a
 * parser that returns undefined if it finds no list, and the current value then stays.
 */
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { listOf } from "@/core/parsing/listOf";
import { toText } from "@/core/parsing/singleValues";

/** A shop where money is paid over the counter. */
export interface DudShopOffice {
  readonly id: string;
  readonly address: string;
}

export type BetShops = BackendResource<readonly DudShopOffice[]>;

const request = { command: "get_dud_shops", params: {}, rid: "GET_DUD_SHOPS" };

/** The betting shops in the player's city, sorted by address. */
export function createBetShops(backend: Backend): BetShops {
  const shops: BetShops = new BackendResource(
    backend,
    request,
    // An answer without a list keeps the known shops.
    ({ data }) => readShops(data) ?? shops.value,
    [],
  );
  return shops;
}

function readShops({ result }: JsonObject): readonly DudShopOffice[] | undefined {
  const cities = isJsonObject(result) ? result.cities : undefined;
  // Only the first entry counts, so shops of further cities are ignored.
  const [city] = listOf(cities);
  // An empty `betshops` array passes this check, so it does replace the list.
  if (!isJsonObject(city) || !Array.isArray(city.betshops)) return undefined;
  return city.betshops
    .filter(isJsonObject)
    .map(({ id, address }) => ({ id: toText(id), address: toText(address) }))
    .sort(compareDudShops);
}

/**
 * Compares by character codes after lower-casing, not by locale: "zoo" comes before "äcker".
 */
export function compareDudShops(a: DudShopOffice, b: DudShopOffice): number {
  const [first, second] = [a.address.toLowerCase(), b.address.toLowerCase()];
  if (first === second) return 0;
  return first < second ? -1 : 1;
}
