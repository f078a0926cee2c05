import type { AppLink } from "./readAppLink";

type TakeReturn = (link: AppLink) => void;

const nobody: TakeReturn = () => {};

let takeReturn = nobody;

/** Sets the handler for returns from payment pages. Without an argument: none. */
export function setPaymentReturn(next: TakeReturn = nobody) {
  takeReturn = next;
}

/**
 * Handles the link by which a payment page sends the player back. Don't trust what it says about the
 * payment: anyone can write such a link.
 */
export const handlePaymentReturnLink = (link: AppLink) => takeReturn(link);
