import { Decimal } from "decimal.js";
import { moneyOnHold } from "./moneyOnHold";

interface Frozen {
  readonly frozenBalance: Decimal;
}

interface Balance extends Frozen {
  readonly balance: Decimal;
}

interface Bonus extends Frozen {
  readonly bonusBalance: Decimal;
  readonly bonusWinBalance: Decimal;
}

const nothing = new Decimal(0);

/** The frozen part of the balance, if the site's settings deduct it; otherwise 0. */
export const amountOnHold = ({ frozenBalance }: Frozen): Decimal =>
  moneyOnHold.isApart ? frozenBalance : nothing;

/** The money that the player can bet with. */
export const availableBalance = (money: Balance): Decimal =>
  money.balance.minus(amountOnHold(money));

export function bonusTotal({ bonusBalance, bonusWinBalance, frozenBalance }: Bonus): Decimal {
  const bonus = bonusBalance.plus(bonusWinBalance);
  return moneyOnHold.isApart ? bonus : bonus.plus(frozenBalance);
}
