import type { AppLink } from "./readAppLink";

type TakeReturn = (link: AppLink) => void;

const nobody: TakeReturn = () => {};

let takeReturn = nobody;

/** Sets the handler for returns from payment pages. Without an argument: none. */
export function setPaymentReturn(next: TakeReturn = nobody) {
  takeReturn = next;
}

/**
 * A payment page has sent the player back. What the link says of the payment proves nothing: anyone can
 * write it.
 */
export const handlePaymentReturnLink = (link: AppLink) => takeReturn(link);
