import { frameValues } from "@/core/brand/frameValues";
import { startValues } from "@/core/brand/startValues";
import { currentUserId } from "@/core/session/currentUserId";
import { openPage } from "./openPage";

const noBank = () => {};

let registerAtBank = noBank;

/** Whoever knows the banks says how a registration there begins; without an argument, nobody does. */
export function setBankRegistration(next = noBank) {
  registerAtBank = next;
}

/** Opens the login. The action runs once the player is logged in; leaving the page discards it. */
export async function openLoginPage(afterLogin?: () => void) {
  if (frameValues.usesExternalLogin) {
    openPage("ExternalLoginPage");
    return;
  }
  await openPage("LoginPage");
  if (currentUserId()) afterLogin?.();
}

/** Opens the registration of this brand. Where it has a form, these values are already in it. */
export function openRegistrationPage(prefilled: Readonly<Record<string, string>> = {}) {
  if (startValues.registersAtBank) registerAtBank();
  else if (frameValues.usesExternalLogin) openPage("ExternalLoginPage");
  else openPage("RegistrationPage", { prefilled });
}
