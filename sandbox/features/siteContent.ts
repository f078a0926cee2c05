import type { JsonObject } from "../../src/core/backend/protocol";
import type { World } from "../World";
import { takeFormOfBrand } from "./registration/forms";

/** The sandbox's own address in the stored configuration. */
const writtenHost = "localhost:4100";

/** The configuration service, and the content service's settings for the whole site. */
export function siteContent(world: World) {
  const { site, content } = world.settings;

  /** Replaces the sandbox's address by the one that the client used, and adds the brand's own themes. */
  const siteConfig = (host: string, brand = ""): JsonObject => {
    world.host = host;
    const config = JSON.parse(JSON.stringify(site.value).replaceAll(writtenHost, host));
    const [word] = brand.split("_", 1);
    return { ...config, partner: { themes: [`${word}_dark`, `${word}_light`], ...config.partner } };
  };

  const configPath = "/api/v1/zqmr/realms/master/partners/:brand/configs/:version";
  world.route("GET", configPath, ({ host, segments }) => {
    takeFormOfBrand(world, segments.brand);
    return { code: "successful", response: { config: siteConfig(host, segments.brand) } };
  });

  world.route("GET", "/api/public/v1/:language/partners/:partner/custom-css", () => ({
    data: { code: "" },
  }));

  world.route("GET", "/api/public/v1/:language/partners/:partner/settings", () => content.value);
}
