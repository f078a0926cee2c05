import type { JsonObject } from "@/core/backend/protocol";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { currentAuthToken } from "@/core/session/currentAuthToken";
import { currentCurrency } from "@/core/session/currentCurrency";
import { currentUserId } from "@/core/session/currentUserId";

export const startName = "/gn/v2/start";
export const updateName = "/gn/player_achievement/update";

/** The service expects this value on every platform. */
const os = "android";

/** The service uses the command as the answer's `rid`. */
const buildRequest = (command: string, params: JsonObject): JsonObject => ({
  command,
  rid: command,
  params: { auth_token: currentAuthToken(), os, ...params },
});

/** Requests the player's achievements, and subscribes to updates. */
export const buildGamificationStartCommand = (): JsonObject =>
  buildRequest(startName, {
    user_id: currentUserId(),
    currency: currentCurrency(),
    lang: languageCodeFor("short"),
  });

/** Tells the service what the player has seen of an achievement. */
export const buildAchievementUpdateCommand = (
  id: string,
  change: { readonly is_new: false } | { readonly is_opened: true },
): JsonObject =>
  buildRequest(updateName, { player_id: currentUserId(), achievement_id: id, ...change });
