import { siteConfig } from "@/core/config/siteConfig";
import { httpGetJson } from "@/core/http/httpGetJson";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { type ExchangePair, parseExchangePair } from "./ExchangePair";

/** The current prices. Never rejects: leaves out what failed to load or is invalid. */
export async function fetchExchangePairs(): Promise<readonly ExchangePair[]> {
  const pairs: ExchangePair[] = [];
  try {
    // Cache busting: a new URL each time.
    const version = Math.round(Date.now() / 1000);
    const url = `${siteConfig().cms.mediaUrl}/content/marketdepthbtcav.json?v=${version}`;
    const { data } = await httpGetJson(url);
    const document = isJsonObject(data) ? data : {};
    const entities = readJsonPath({ data: document }, ["response", "entities"], "list") ?? [];
    for (const entity of entities) pairs.push(parseExchangePair(entity, "exchange pair"));
  } catch {
    // Ignores a failure: the next request follows within seconds.
  }
  return pairs;
}
