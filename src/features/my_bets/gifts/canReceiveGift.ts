import { isEmailAddress } from "@/core/forms/isEmailAddress";

/** Whether this may be another player's address. */
export const canReceiveGift = (email: string, ownEmail: string): boolean =>
  email !== ownEmail && isEmailAddress(email);
