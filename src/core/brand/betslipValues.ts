import { pickForSkin } from "./pickForSkin";

/** What differs between brands in the betslip and for placed bets. */
export const betslipValues = {
  /** A bet whose bonus the backend doesn't find is paid from the main balance, without asking. */
  get paysWithoutBonus() {
    return pickForSkin(false, { rustevolan_ua: true });
  },

  /** Players who haven't proved who they are yet are asked to do so before they bet. */
  get asksForVerification() {
    return pickForSkin(false, { torbelan_de: true });
  },

  /** Players may bet with their sport bonus alone. */
  get offersBonusBalanceOnly() {
    return pickForSkin(false, { rivolo_br: true });
  },

  /** Before the bet is placed, players see what it may win. */
  get showsPossibleWin() {
    return pickForSkin(true, { orventesk_se: false });
  },

  /** Shows the possible win without decimals. */
  get showsWholeWins() {
    return pickForSkin(false, { pellavo_cm: true });
  },

  /** The possible win of a multiple is rounded up, if the site configuration wants it rounded. */
  get roundsMultipleWinsUp() {
    return pickForSkin(false, { nalvori_am: true });
  },

  /** The partner's site draws the pictures of shared bets. */
  get drawsSharedBetsOnSite() {
    return pickForSkin(false, { torbelan_de: true, torbelan_at: true });
  },

  /** "My bets" shows a button to the live games while it's empty. */
  get invitesToLiveGames() {
    return pickForSkin(false, {});
  },

  /** The site's page with the rules of the bonus on multiples. Without one, they are among the terms. */
  get multipleBonusPage() {
    return pickForSkin<string | undefined>(undefined, {});
  },

  /** Hides the tax on winnings while it's 0 %. */
  get hidesZeroWinningsTax() {
    return pickForSkin(false, { torbelan_de: true });
  },
};
