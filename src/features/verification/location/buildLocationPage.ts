import { webPlaces } from "@/core/config/webPlaces";
import type { CMSConfigLegitimuzModel } from "@/core/content/CmsSettings";
import { partnerUrl } from "@/core/links/partnerUrl";
import { toScriptLiteral as write } from "@/core/platform/toScriptLiteral";
import type { WebFramePage } from "@/core/platform/WebFrameProps";
import type { LocationCheck } from "./LocationCheck";

export interface LocationPage {
  readonly page: WebFramePage;
  /** URL of the provider's script. Without it, the page never answers. */
  readonly sdkUrl: string;
  /** Passes the player's data to the page once it has loaded. */
  readonly script: string;
}

/**
 * Builds the page in which the provider's script finds the player's location. The page sends the app a
 * "handlerAnswer" message for each event of the script. Returns `undefined` if the partner has no site
 * whose origin the page could use.
 */
export function buildLocationPage(
  { action, cpf, email, playerId }: LocationCheck,
  { apiUrl, token, enableRequestGeolocation }: Partial<CMSConfigLegitimuzModel> = {},
): LocationPage | undefined {
  const baseUrl = partnerUrl("/")?.href;
  const site = webPlaces.locationCheckUrl || baseUrl;
  if (!baseUrl || !site || !URL.canParse(site)) return undefined;
  const sdkUrl = new URL("/js/sdk/antifraude.js", site).href;
  const html = `<!DOCTYPE html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1,shrink-to-fit=no,maximum-scale=1,viewport-fit=cover">
<script src="${sdkUrl}"></script>
<script>
window.locationCheck = new LegitimuzAntiFraude({
  apiURL: ${write(apiUrl)},
  token: ${write(token)},
  action: ${write(action)},
  enableRequestGeolocation: ${write(enableRequestGeolocation)},
  eventHandler: (event) => callApp("handlerAnswer", JSON.stringify(event)),
});
locationCheck.mount();
</script>
</head>
<body></body>
</html>`;
  const fields = `cpf: ${write(cpf)}, email: ${write(email)}, ref_id_geoloc: ${write(playerId)}`;
  return { page: { html, baseUrl }, sdkUrl, script: `locationCheck.sendAnalisys({ ${fields} });` };
}
