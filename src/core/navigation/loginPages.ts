import { frameValues } from "@/core/brand/frameValues";
import { startValues } from "@/core/brand/startValues";
import { showAlert } from "@/core/feedback/showAlert";
import { showExclusion } from "@/core/feedback/showExclusion";
import { translate } from "@/core/localization/translate";
import { currentUserId } from "@/core/session/currentUserId";
import { storedExclusion } from "@/core/session/storedExclusion";
import { appGate } from "./appGate";
import { closePage } from "./closePage";
import { openPage, openRoutes, type RouteParams } from "./openPage";
import { returnToPage } from "./returnTo";

const noBank = () => {};

let registerAtBank = noBank;

/** Sets the function that starts a registration at the player's bank. Without an argument: none. */
export function setBankRegistration(next = noBank) {
  registerAtBank = next;
}

/** The action for which a guest is asked to log in. Only the latest is kept. */
let aim: (() => void) | undefined;

/**
 * The pending action of a guest who closed the login without logging in. It still runs if they come back
 * with a new account, which they may have opened at their bank, for example.
 */
let actionAfterLogin: typeof aim;

export function cancelAfterLogin() {
  aim = undefined;
}

/**
 * Runs the pending action of newcomers once they're logged in to their new account, which they may have
 * opened at their bank or with an eID.
 */
export function resumeAfterLogin() {
  if (actionAfterLogin) runAfterLogin(actionAfterLogin);
}

/**
 * Opens the login. The action runs once the player is logged in, also with a new account. It's dropped
 * if they leave without either.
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

/**
 * Whether the login or the registration is still open. Guests may switch between them, and the pending
 * action stays.
 */
const isGoingIn = () =>
  openRoutes().some(({ params }) =>
    ["LoginPage", "RegistrationPage"].includes((params as RouteParams | undefined)?.name ?? ""),
  );

async function goIn(page: Promise<unknown>) {
  await page;
  const action = aim;
  if (!action || isGoingIn()) return;
  if (currentUserId()) return runAfterLogin(action);
  // The guest has closed the page without logging in. From now on, the action only runs if they come
  // back with a new account, and not if a stored login is restored.
  cancelAfterLogin();
  actionAfterLogin = action;
}

/**
 * Runs the action of a player who has just logged in. Some have to confirm first who they are; if they
 * log out instead, it's dropped.
 */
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

/** For links to the login, which players may follow who are logged in. */
export function openLoginFromLink() {
  if (currentUserId()) showAlert(translate("DEEP_LINK_SERVICE.USER_REGISTERED"));
  else openLoginPage();
}

/**
 * Opens this brand's registration, with these values filled in if it has a form. Links lead here, too,
 * so players who are logged in are told that they have an account.
 */
export function openRegistrationPage(prefilled: Readonly<Record<string, string>> = {}) {
  if (currentUserId()) {
    showAlert(translate("DEEP_LINK_SERVICE.USER_REGISTERED"));
    return;
  }
  if (!storedExclusion.allowsNewAccount) return void showExclusion();
  actionAfterLogin = undefined;
  if (startValues.registersAtBank) registerAtBank();
  else if (frameValues.usesExternalLogin) openPage("ExternalLoginPage");
  else openForm(prefilled);
}

/** Returns to a form that is open already, unless there are values to fill in. */
function openForm(prefilled: Readonly<Record<string, string>>) {
  const isOpen = returnToPage("RegistrationPage");
  if (isOpen && Object.keys(prefilled).length === 0) return;
  if (isOpen) closePage("RegistrationPage");
  goIn(openPage("RegistrationPage", { prefilled }));
}
