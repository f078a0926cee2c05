import { StackActions } from "@react-navigation/native";
import { confirmationPage } from "./confirmationPage";
import { cancelPendingPages, navigator } from "./openPage";
import { returnToPage } from "./returnTo";

const noDrawer = () => {};

let closeDrawer = noDrawer;

/** Sets the function that closes the drawer, while it's open. Without an argument: it's closed. */
export function setDrawerCloser(next = noDrawer) {
  closeDrawer = next;
}

export const closeMainDrawer = () => closeDrawer();

export const isMainDrawerOpen = () => closeDrawer !== noDrawer;

/** Goes back to the first page. Only the page on which players confirm who they are stays above it. */
export function closeDrawerAndPopToRoot() {
  closeMainDrawer();
  cancelPendingPages();
  if (returnToPage(confirmationPage)) return;
  if (navigator.isReady() && navigator.canGoBack()) navigator.dispatch(StackActions.popToTop());
}

/**
 * Goes back to the first page, but no further than to an open payment: without the bank's check, the money
 * may never arrive.
 */
export function popToRootOrPayment() {
  if (!returnToPage("PaymentWebPage")) closeDrawerAndPopToRoot();
}
