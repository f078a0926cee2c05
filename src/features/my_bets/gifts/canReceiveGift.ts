const emailPattern = /^[a-zA-Z0-9.!#$%&'*+,\-/=?^_`{|}~]+@[a-zA-Z0-9]+\.[a-zA-Z]+/;

/** Whether this may be the address of another player. Nobody gives a bet to themselves. */
export const canReceiveGift = (email: string, ownEmail: string): boolean =>
  email !== ownEmail && emailPattern.test(email);
