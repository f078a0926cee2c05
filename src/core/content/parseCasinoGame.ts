import type { Json, JsonObject } from "@/core/backend/protocol";
import { reportError } from "@/core/diagnostics/reportError";
import { plainText } from "@/core/formats/plainText";
import { isJsonObject } from "../parsing/isJsonObject";
import { asBoolean, asNumber, asText, toText } from "../parsing/singleValues";
import type { CasinoDudLimit, CasinoGame, CasinoGameModes } from "./CasinoGame";
import { readCmsBadges } from "./CmsBadge";
import { cmsImageSource } from "./cmsImageSource";

/** Parses a game from the content service. Throws if its name or category has the wrong type. */
export function parseCasinoGame(item: JsonObject): CasinoGame {
  const { provider } = item;
  const ofProvider = isJsonObject(provider) ? provider : {};
  const category = item.extraCategory ?? item.extra_category;
  return {
    id: String(item.id ?? null),
    externalId: readExternalId(item),
    categories: Array.isArray(item.categories) ? item.categories.map(providerKeyOf) : [],
    provider: toText(isJsonObject(provider) ? ofProvider.name : provider),
    providerTitle: plainText(toText(item.providerTitle ?? item.provider_title ?? ofProvider.title)),
    modes: readModes(item),
    name: readName(item.name),
    ...cmsImageSource(item),
    ...readExtraCategory(category),
    badges: readCmsBadges(item.badge),
    dudLimits: readDudLimits(item.dudLimits ?? item.dud_limits),
  };
}

/** Parses a game from a list in which `id` can be the id that opens the game. */
export const parseCasinoGameByExternalId = (item: JsonObject): CasinoGame =>
  parseCasinoGame({ ...item, externalGameId: item.externalGameId ?? item.id ?? null });

/** Parses a list of games. Invalid ones are skipped and reported. */
export function parseCasinoGames(items: readonly Json[]): readonly CasinoGame[] {
  return items.flatMap((item) => {
    try {
      if (!isJsonObject(item)) throw new TypeError("A casino game is no object.");
      return [parseCasinoGameByExternalId(item)];
    } catch (error) {
      reportError(error, "casino game");
      return [];
    }
  });
}

/** A provider or category may be an object or just its key. */
export const providerKeyOf = (value: Json): string =>
  String(isJsonObject(value) ? (value.id ?? value.name ?? null) : value);

/** The id that opens a game. "0" if it can't be opened. */
export function readExternalId(item: JsonObject): string {
  const id =
    item.externalGameId ??
    item.externalId ??
    // Both are spelled so by the service.
    item.extearnalGameId ??
    item.extearnal_game_id ??
    ("typeId" in item ? item.id : undefined);
  return String(id ?? "0");
}

function readModes(item: JsonObject): CasinoGameModes | undefined {
  const { types } = item;
  if (!isJsonObject(types) && !("realPlay" in item || "forFun" in item)) return undefined;
  const [real, fun] = isJsonObject(types)
    ? [types.realMode, types.funMode]
    : [item.realPlay, item.forFun];
  return { realMode: asBoolean(real) ?? false, funMode: asBoolean(fun) ?? false };
}

function readName(name: Json | undefined): string {
  const text = asText(name ?? "");
  if (text === undefined) throw new TypeError("A casino game's name is no text.");
  return plainText(text);
}

function readExtraCategory(category: Json | undefined) {
  if (category === undefined || category === null) return { extraCategoryId: "live_casino_other" };
  if (!isJsonObject(category)) throw new TypeError("A casino game's category is no object.");
  const { id, title } = category;
  return {
    extraCategoryId: String(id ?? null),
    extraCategoryTitle:
      title === undefined || title === null ? undefined : plainText(String(title)),
  };
}

function readDudLimits(limits: Json | undefined): readonly CasinoDudLimit[] {
  if (!isJsonObject(limits)) return [];
  return Object.entries(limits).flatMap(([currency, limit]) => {
    const [min, max] = isJsonObject(limit) ? [asNumber(limit.min), asNumber(limit.max)] : [];
    return min === undefined || max === undefined ? [] : [{ currency, min, max }];
  });
}
