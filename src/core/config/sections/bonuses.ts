import { type Infer, object } from "../../parsing/schemas";
import { featureSwitch, switchWith } from "../featureSwitch";

/** Each switch shows its tab of the bonuses page, unless something else is said. */
export const bonuses = object({
  loyaltyProgram: switchWith({
    exchangeButton: featureSwitch(), // players can exchange points, and the menu shows the marketplace
    hideLoyaltyAmount: featureSwitch(),
    exchangeHistory: featureSwitch(),
    version: { old: featureSwitch(), new: featureSwitch() }, // which layout its pages have
  }),
  sportBonuses: featureSwitch(),
  casinoBonuses: featureSwitch(),
  freespins: featureSwitch(),
  bonusHistory: featureSwitch(),
  promoCode: featureSwitch(),
  scratchCards: featureSwitch(),
  casinoCashback: featureSwitch(),
  bonusRequest: featureSwitch(),
  convertFreeDudToMoney: featureSwitch(), // players can sell free bets
  nftVimbo: switchWith({
    tabs: { global: featureSwitch(), local: featureSwitch() },
    withdrawal: featureSwitch(),
    meorvane: featureSwitch(), // the tab with NFTs that are shares in houses
  }),
  referAFriend: featureSwitch(),
});

export type BonusesSettings = Infer<typeof bonuses>;
