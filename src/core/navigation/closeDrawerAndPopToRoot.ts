import { StackActions } from "@react-navigation/native";
import { confirmationPage } from "./confirmationPage";
import { cancelPendingPages, navigator } from "./openPage";
import { returnToPage } from "./returnTo";

const noDrawer = () => {};

let closeDrawer = noDrawer;

/** The open drawer says how it closes; without an argument, none is open. */
export function setDrawerCloser(next = noDrawer) {
  closeDrawer = next;
}

export const closeMainDrawer = () => closeDrawer();

export const isMainDrawerOpen = () => closeDrawer !== noDrawer;

/** Brings the player back to the first page, with nothing over it but what they have to confirm first. */
export function closeDrawerAndPopToRoot() {
  closeMainDrawer();
  cancelPendingPages();
  if (returnToPage(confirmationPage)) return;
  if (navigator.isReady() && navigator.canGoBack()) navigator.dispatch(StackActions.popToTop());
}
