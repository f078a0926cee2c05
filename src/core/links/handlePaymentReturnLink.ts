import type { AppLink } from "./readAppLink";

type TakeReturn = (link: AppLink) => void;

const nobody: TakeReturn = () => {};

let takeReturn = nobody;

/** Whoever knows the player's money says what a return means; without an argument, nobody does. */
export function setPaymentReturn(next: TakeReturn = nobody) {
  takeReturn = next;
}

/**
 * A payment page has sent the player back. What the link says of the payment proves nothing: anyone can
 * write it.
 */
export const handlePaymentReturnLink = (link: AppLink) => takeReturn(link);
