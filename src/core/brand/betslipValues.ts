import { pickForSkin } from "./pickForSkin";

/** Whatever brands differ in when players bet. */
export const betslipValues = {
  /** A bet whose bonus the backend doesn't find is paid from the main balance, without asking. */
  get paysWithoutBonus() {
    return pickForSkin(false, { rustevolan_ua: true });
  },

  /** Players may bet with their sport bonus alone. */
  get offersBonusBalanceOnly() {
    return pickForSkin(false, { rivolo_br: true });
  },
};
