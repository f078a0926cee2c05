import type { OpenApp } from "./openApp";
import { restart } from "./restart";

/**
 * Restarts the app on a site with a bet builder: the backend's own, or the provider's page at
 * `providerPath` of the sandbox.
 */
export async function enableBetBuilder(
  { page, world }: Pick<OpenApp, "page" | "world">,
  providerPath?: string,
) {
  const url = { android: `http://localhost:4100${providerPath}` };
  const dud_builder = providerPath
    ? { enabled: true, url, api_key: "key" }
    : { native_allowed: { enabled: true } };
  world.settings.site.change({ betting_options: { betting_modes: { dud_builder } } });
  world.settings.partner.change(
    providerPath ? { dud_builder_enabled: true } : { dud_builder_ih_enabled: true },
  );
  await restart(page);
}
