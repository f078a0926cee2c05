import { StackActions } from "@react-navigation/native";
import { dropHeldPages, navigator } from "./openPage";

const noDrawer = () => {};

let closeDrawer = noDrawer;

/** The frame with the drawer says how it closes; without an argument, there is none. */
export function setDrawerCloser(next = noDrawer) {
  closeDrawer = next;
}

export const closeMainDrawer = () => closeDrawer();

/** Brings the player back to the first page, with nothing over it. */
export function closeDrawerAndPopToRoot() {
  closeMainDrawer();
  dropHeldPages();
  if (navigator.isReady() && navigator.canGoBack()) navigator.dispatch(StackActions.popToTop());
}
