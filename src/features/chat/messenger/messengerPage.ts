import type { JsonObject } from "@/core/backend/protocol";
import { siteConfig } from "@/core/config/siteConfig";
import { webPlaces } from "@/core/config/webPlaces";
import { partnerUrl } from "@/core/links/partnerUrl";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { currentJwe } from "@/core/session/currentJwe";
import { currentUserId } from "@/core/session/currentUserId";
import type { AppColors } from "@/core/theme/computeColors";
import { toChatPalette } from "@/core/theme/toChatPalette";

/** This app's platform id in the messenger. */
const platform = 3;

/** URL of the messenger: on the social service's site if there is one, or else on the partner's. */
export const messengerUrl = (): URL | undefined =>
  webPlaces.socialUrl
    ? new URL("/messenger", webPlaces.socialUrl)
    : partnerUrl("/messenger", "social");

/**
 * The message that starts the messenger. It contains the player's auth token: post it to the messenger's
 * own site only.
 */
export const buildIntroduction = (colors: AppColors, wish: JsonObject): JsonObject => ({
  type: "social-iframe-messengerInit",
  data: {
    authToken: currentJwe(),
    userId: Number(currentUserId()),
    partnerId: siteConfig().partner.id,
    language: languageCodeFor("short"),
    platform,
    themeData: toChatPalette(colors),
    ...wish,
  },
});
