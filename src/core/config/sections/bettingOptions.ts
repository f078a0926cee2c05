/*
 * Says how the betslip's part of the site configuration is read: stakes and winnings, betting
 * modes, tabs and restricted competitions. Plain nested objects of readers make up one schema,
 * with `dudBuilder` kept apart so that its type can be exported as well. Both exported types are
 * inferred from the schemas, so a setting that is added or renamed here changes them too.
 */
import { decimals, type Infer, list, object, perPlatform } from "../../parsing/schemas";
import { couponTab } from "../couponTabs";
import { featureSwitch } from "../featureSwitch";
import { boolean, integer, text } from "../settingSchemas";

/**
 * A remote flag can veto `nativeAllowed`, which is a switch object of its own; `enabled` and
 * `showTaxes` are plain values that no flag reaches.
 */
const dudBuilder = object({
  enabled: boolean(),
  url: perPlatform(text()), // the page of the external bet builder
  apiKey: text(),
  params: text(),
  showTaxes: boolean(),
  nativeAllowed: featureSwitch(), // allows the app's own bet builder instead of the provider's page
  enabledSports: list(integer()),
});

/**
 * The name given to `couponTab` picks the bet types, so it must repeat its key: a mismatch would
 * still compile.
 */
export const bettingOptions = object({
  possibleWinDecimals: decimals(3, integer),
  multiplePossibleWinRoundMethod: integer(1), // 1: rounds up for some brands; otherwise down
  superDud: { enabled: boolean(), confirmation: { enabled: boolean() } },
  counterOffer: { enabled: boolean() },
  repeatDud: { enabled: boolean() },
  boostedOdds: { previousOdd: { enabled: boolean() } },
  maxDudButton: { enabled: boolean() },
  bettingModes: {
    editDud: { enabled: boolean() },
    quickDud: { enabled: boolean() },
    expandedSingle: { enabled: boolean() },
    predefinedMultiplesEnabled: { enabled: boolean() }, // multiples of the day
    dudBuilder,
  },
  couponTabs: {
    settings: { multipleAutoSwitch: boolean(), showBonuses: boolean() },
    complexTab: couponTab("complexTab"),
    singleTab: couponTab("singleTab"),
    multipleTab: couponTab("multipleTab"),
    systemTab: couponTab("systemTab"),
    chainTab: couponTab("chainTab"),
  },
  restrictedCompetitions: {
    enabled: boolean(),
    teamIds: list(integer()),
    competitions: list(integer()),
  },
  placeDudNotifications: { alert: { enabled: boolean() }, toast: { enabled: boolean() } },
  hiddenScoreCompetitions: { enabled: boolean(), competitions: list(integer()) },
});

export type BetslipSettings = Infer<typeof bettingOptions>;
export type DudBuilderConfig = Infer<typeof dudBuilder>;
