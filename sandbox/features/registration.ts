/*
 * Adds sign-up, account recovery and the acceptance of terms to a sandbox world. Each helper gets
 * only the world and registers its own commands and routes on it. The route for forms changes the
 * settings of that same world, so a chosen form holds for no other world.
 */
import { Refusal } from "../Refusal";
import type { World } from "../World";
import { account } from "./registration/account";
import { bank } from "./registration/bank";
import { checks } from "./registration/checks";
import { type RegistrationFormName, registrationForms } from "./registration/forms";
import { nationalTerms } from "./registration/nationalTerms";
import { recovery } from "./registration/recovery";
import { terms } from "./registration/terms";

export function registration(world: World) {
  account(world);
  bank(world);
  checks(world);
  recovery(world);
  terms(world);
  nationalTerms(world);

  // Switches the site's registration form: `curl -X POST localhost:4100/sandbox/registration/poland`
  world.route("POST", "/sandbox/registration/:form", ({ segments }) => {
    const form = registrationForms[segments.form as RegistrationFormName];
    if (!form) throw new Refusal(404, { message: `Forms: ${Object.keys(registrationForms)}` });
    world.settings.site.change(form);
    return form;
  });
}
