import type { JsonMap } from "../../src/core/backend/protocol";
import type { World } from "../World";
import { takeFormOfBrand } from "./registration/forms";

/** Under which the app's own configuration names the sandbox. */
const bundledHost = "localhost:4100";

/** The configuration service and the content service's documents for the whole site. */
export function siteContent(world: World) {
  const { site, content } = world.settings;

  /** With the sandbox's addresses as the client reached it. */
  const siteConfig = (host: string): JsonMap => {
    world.host = host;
    return JSON.parse(JSON.stringify(site.value).replaceAll(bundledHost, host));
  };

  const configPath = "/api/v1/zqmr/realms/master/partners/:brand/configs/:version";
  world.route("GET", configPath, ({ host, segments }) => {
    takeFormOfBrand(world, segments.brand);
    return { code: "successful", response: { config: siteConfig(host) } };
  });

  world.route("GET", "/api/public/v1/:language/partners/:partner/custom-css", () => ({
    data: { code: "" },
  }));

  world.route("GET", "/api/public/v1/:language/partners/:partner/settings", () => content.value);
}
