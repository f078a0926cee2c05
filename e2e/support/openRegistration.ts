import type { JsonObject } from "../../src/core/backend/protocol";
import { text } from "./find";
import type { OpenApp } from "./openApp";

/** Opens the registration as a new player, on a site with this form. */
export async function openRegistration({ page, world, openPage }: OpenApp, form: JsonObject) {
  world.settings.site.change(form);
  // Deletes the cached site configuration, with which the app would start.
  await page.addInitScript(() => localStorage.clear());
  await page.reload();
  await openPage("RegistrationPage", { prefilled: {} });
  await text(page, "Already have an account?").waitFor();
}
