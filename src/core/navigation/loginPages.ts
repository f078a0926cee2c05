import { frameValues } from "@/core/brand/frameValues";
import { startValues } from "@/core/brand/startValues";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { currentUserId } from "@/core/session/currentUserId";
import { appGate } from "./appGate";
import { closePage } from "./closePage";
import { openPage, openRoutes, type RouteParams } from "./openPage";
import { returnToPage } from "./returnTo";

const noBank = () => {};

let registerAtBank = noBank;

/** Whoever knows the banks says how a registration there begins; without an argument, nobody does. */
export function setBankRegistration(next = noBank) {
  registerAtBank = next;
}

/** What a guest wanted to do when a login came between. The latest counts. */
let aim: (() => void) | undefined;

/** What a guest wanted who has left and isn't in. Only newcomers still do, whose account is being opened. */
let actionAfterLogin: typeof aim;

export function cancelAfterLogin() {
  aim = undefined;
}

/** For newcomers whose account is open, and who are in. They may have been at their bank, or at an eID. */
export function resumeAfterLogin() {
  if (actionAfterLogin) runAfterLogin(actionAfterLogin);
}

/**
 * Opens the login. The action runs once the player is in, also with a new account; who leaves without
 * either wants it no more.
 */
export async function openLoginPage(afterLogin?: () => void) {
  if (frameValues.usesExternalLogin) {
    openPage("ExternalLoginPage");
    return;
  }
  if (afterLogin) {
    aim = afterLogin;
    actionAfterLogin = undefined;
  }
  await goIn(openPage("LoginPage"));
}

/** Guests go from one to the other, and still want the same. */
const isGoingIn = () =>
  openRoutes().some(({ params }) =>
    ["LoginPage", "RegistrationPage"].includes((params as RouteParams | undefined)?.name ?? ""),
  );

async function goIn(page: Promise<unknown>) {
  await page;
  const action = aim;
  if (!action || isGoingIn()) return;
  if (currentUserId()) return runAfterLogin(action);
  // The login that the phone remembers may still come back, but it isn't what they have left for.
  cancelAfterLogin();
  actionAfterLogin = action;
}

/** Some players have to confirm first who they are. Whoever logs out instead wants it no more. */
export function runAfterLogin(action: () => void) {
  const playerId = currentUserId();
  const isWanted = () => aim === action && playerId !== "" && currentUserId() === playerId;
  aim = action;
  actionAfterLogin = undefined;
  appGate.wait(
    () => !isWanted() || !appGate.has("confirmation"),
    () => {
      if (!isWanted()) return;
      cancelAfterLogin();
      action();
    },
  );
}

/**
 * Opens the registration of this brand. Where it has a form, these values are already in it. Links lead
 * here, too, and players have one account.
 */
export function openRegistrationPage(prefilled: Readonly<Record<string, string>> = {}) {
  if (currentUserId()) {
    showAlert(translate("DEEP_LINK_SERVICE.USER_REGISTERED"));
    return;
  }
  actionAfterLogin = undefined;
  if (startValues.registersAtBank) registerAtBank();
  else if (frameValues.usesExternalLogin) openPage("ExternalLoginPage");
  else openForm(prefilled);
}

/** There is one form. Whoever has begun it goes on with it, unless more is known of them by now. */
function openForm(prefilled: Readonly<Record<string, string>>) {
  const isOpen = returnToPage("RegistrationPage");
  if (isOpen && Object.keys(prefilled).length === 0) return;
  if (isOpen) closePage("RegistrationPage");
  goIn(openPage("RegistrationPage", { prefilled }));
}
