import type { JsonObject } from "@/core/backend/protocol";
import { siteConfig } from "@/core/config/siteConfig";
import { webPlaces } from "@/core/config/webPlaces";
import { partnerUrl } from "@/core/links/partnerUrl";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { currentAuthToken } from "@/core/session/currentAuthToken";
import { currentUserId } from "@/core/session/currentUserId";

/** The competitions of the league centre. Their names aren't translated. */
export const leagues = [
  { key: 1992, label: "Liga 1" },
  { key: 566, label: "UEFA Champions League" },
];

/** This app's platform id in the league centre. */
const platform = 1;

/** Returns an empty text if the partner has no league centre. */
export function leagueCentreUrl(league: number, language: string): string {
  const site = webPlaces.leagueCentreUrl || partnerUrl("/", "league")?.href;
  return site ? `${site}${language}/?integrationMode=1&leagueCenterCompetitionId=${league}` : "";
}

/**
 * The player's login; `undefined` for guests. It contains the auth token: post it to the league centre
 * only.
 */
function readLogin(): JsonObject | undefined {
  const userId = currentUserId();
  if (!/^\d+$/.test(userId)) return undefined;
  return { auth_token: currentAuthToken(), user_id: Number(userId) };
}

/** Tells a league centre that is already open who has logged in. */
export function buildRestoreLogin(): JsonObject | undefined {
  const data = readLogin();
  return data && { action: "restore_login", data };
}

/** The messages that start the league centre: its settings and the player's login. */
export function buildLeagueCentreConfig(): readonly JsonObject[] {
  const partnerId = siteConfig().partner.id;
  const data = {
    site_id: partnerId,
    lang: languageCodeFor("short"),
    platform,
    authData: readLogin() ?? {},
    partner: {
      partnerId,
      integrationMode: true,
      enableSettingsItems: true,
      routeUpdateCallback: true,
      getInitialConfigViaPostMessage: true,
    },
  };
  return [
    { action: "initialConfig", data },
    { action: "setPreferences", data: { hideBalance: false } },
  ];
}
