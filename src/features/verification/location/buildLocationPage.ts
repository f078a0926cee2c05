import { webPlaces } from "@/core/config/webPlaces";
import type { CMSConfigLegitimuzModel } from "@/core/content/CmsSettings";
import { partnerUrl } from "@/core/links/partnerUrl";
import { toScriptLiteral as write } from "@/core/platform/toScriptLiteral";
import type { WebFramePage } from "@/core/platform/WebFrameProps";
import type { LocationCheck } from "./LocationCheck";

export interface LocationPage {
  readonly page: WebFramePage;
  /** The company's own script. Without it, the page never answers. */
  readonly sdkUrl: string;
  /** Hands over who the player is, once the page has loaded. */
  readonly script: string;
}

/**
 * The page in which the company looks for the player's place. It says "handlerAnswer" with each of its
 * events. Nothing where the partner has no site to which the page could belong.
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
