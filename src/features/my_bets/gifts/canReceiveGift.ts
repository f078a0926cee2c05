import { isEmailAddress } from "@/core/forms/isEmailAddress";

/** Whether this may be the address of another player. Nobody gives a bet to themselves. */
export const canReceiveGift = (email: string, ownEmail: string): boolean =>
  email !== ownEmail && isEmailAddress(email);
