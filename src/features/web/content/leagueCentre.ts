import type { JsonObject } from "@/core/backend/protocol";
import { siteConfig } from "@/core/config/siteConfig";
import { webPlaces } from "@/core/config/webPlaces";
import { partnerUrl } from "@/core/links/partnerUrl";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { currentAuthToken } from "@/core/session/currentAuthToken";
import { currentUserId } from "@/core/session/currentUserId";

/** The competitions that it covers, under their own names. */
export const leagues = [
  { key: 1992, label: "Liga 1" },
  { key: 566, label: "UEFA Champions League" },
];

/** Under this number it knows the app. */
const platform = 1;

/** Empty where the partner has none. */
export function leagueCentreUrl(league: number, language: string): string {
  const site = webPlaces.leagueCentreUrl || partnerUrl("/", "league")?.href;
  return site ? `${site}${language}/?integrationMode=1&leagueCenterCompetitionId=${league}` : "";
}

/** What proves who the player is: for the league centre alone. Nothing of a guest. */
function readLogin(): JsonObject | undefined {
  const userId = currentUserId();
  if (!/^\d+$/.test(userId)) return undefined;
  return { auth_token: currentAuthToken(), user_id: Number(userId) };
}

/** Tells a centre that is already there who has logged in. */
export function buildRestoreLogin(): JsonObject | undefined {
  const data = readLogin();
  return data && { action: "restore_login", data };
}

/** What it has to know to begin. */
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
