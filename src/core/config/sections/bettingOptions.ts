import { decimals, group, list, perPlatform, type ValueOf } from "../../parsing/kinds";
import { couponTab } from "../couponTabs";
import { featureSwitch } from "../featureSwitch";
import { flag, integer, text } from "../settingKinds";

const dudBuilder = group({
  enabled: flag(),
  url: perPlatform(text()), // the provider's page
  apiKey: text(),
  params: text(),
  showTaxes: flag(),
  nativeAllowed: featureSwitch(), // the app's own view in place of that page
  enabledSports: list(integer()),
});

export const bettingOptions = group({
  possibleWinDecimals: decimals(3, integer),
  multiplePossibleWinRoundMethod: integer(1), // 1 rounds, any other cuts off
  superDud: { enabled: flag(), confirmation: { enabled: flag() } },
  counterOffer: { enabled: flag() },
  repeatDud: { enabled: flag() },
  boostedOdds: { previousOdd: { enabled: flag() } },
  maxDudButton: { enabled: flag() },
  bettingModes: {
    editDud: { enabled: flag() },
    quickDud: { enabled: flag() },
    expandedSingle: { enabled: flag() },
    predefinedMultiplesEnabled: { enabled: flag() }, // multiples of the day
    dudBuilder,
  },
  couponTabs: {
    settings: { multipleAutoSwitch: flag(), showBonuses: flag() },
    complexTab: couponTab("complexTab"),
    singleTab: couponTab("singleTab"),
    multipleTab: couponTab("multipleTab"),
    systemTab: couponTab("systemTab"),
    chainTab: couponTab("chainTab"),
  },
  restrictedCompetitions: {
    enabled: flag(),
    teamIds: list(integer()),
    competitions: list(integer()),
  },
  placeDudNotifications: { alert: { enabled: flag() }, toast: { enabled: flag() } },
  hiddenScoreCompetitions: { enabled: flag(), competitions: list(integer()) },
});

export type BetslipSettings = ValueOf<typeof bettingOptions>;
export type DudBuilderConfig = ValueOf<typeof dudBuilder>;
