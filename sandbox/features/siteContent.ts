import { siteConfig } from "../siteConfig";
import type { World } from "../World";

/** The configuration service and the content service's documents for the whole site. */
export function siteContent(world: World) {
  world.route("GET", "/api/v1/zqmr/realms/master/partners/:brand/configs/:version", ({ host }) => ({
    code: "successful",
    response: { config: siteConfig(host) },
  }));

  world.route("GET", "/api/public/v1/:language/partners/:partner/custom-css", () => ({
    data: { code: "" },
  }));

  world.route("GET", "/api/public/v1/:language/partners/:partner/settings", () => ({
    app: { showSeparatelyBonuses: false, license: [] },
    sportsbook: {},
    casino: { enableExchangeShopInLoyalty: false },
  }));
}
