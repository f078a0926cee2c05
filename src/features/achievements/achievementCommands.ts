import type { JsonObject } from "@/core/backend/protocol";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { currentAuthToken } from "@/core/session/currentAuthToken";
import { currentCurrency } from "@/core/session/currentCurrency";
import { currentUserId } from "@/core/session/currentUserId";

export const startName = "/gn/v2/start";
export const updateName = "/gn/player_achievement/update";

/** The service knows one app, whatever phone it runs on. */
const os = "android";

/** The service names the request's answer after the command. */
const buildRequest = (command: string, params: JsonObject): JsonObject => ({
  command,
  rid: command,
  params: { auth_token: currentAuthToken(), os, ...params },
});

/** Asks for the player's achievements, and from then on for news of them. */
export const buildGamificationStartCommand = (): JsonObject =>
  buildRequest(startName, {
    user_id: currentUserId(),
    currency: currentCurrency(),
    lang: languageCodeFor("short"),
  });

/** What the player has done with an achievement. */
export const buildAchievementUpdateCommand = (
  id: string,
  change: { readonly is_new: false } | { readonly is_opened: true },
): JsonObject =>
  buildRequest(updateName, { player_id: currentUserId(), achievement_id: id, ...change });
