import type { JsonObject } from "../../src/core/backend/protocol";
import { text } from "./find";
import type { OpenApp } from "./openApp";

/** Opens the registration of a site with this form, as a newcomer finds it. */
export async function openRegistration({ page, world, openPage }: OpenApp, form: JsonObject) {
  world.settings.site.change(form);
  // Otherwise it starts with the site's settings of the last time.
  await page.addInitScript(() => localStorage.clear());
  await page.reload();
  await openPage("RegistrationPage", { prefilled: {} });
  await text(page, "Already have an account?").waitFor();
}
