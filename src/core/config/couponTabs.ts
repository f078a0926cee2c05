import { object, type Schema } from "../parsing/schemas";
import { boolean } from "./settingSchemas";

// Which bet types each tab of the betslip offers, in the order in which it lists them.
const dudTypesOfTab = {
  complexTab: [
    "single",
    "double",
    "treble",
    "singleFold",
    "fold",
    "chainCollapsed",
    "multipleDouble",
    "multipleTreble",
    "lucky15",
    "lucky31",
    "lucky63",
    "trixie",
    "yankee",
    "superYankee",
    "goliath",
    "heinz",
    "superHeinz",
    "patent",
    "straightForecast",
    "reverseForecast",
    "combinationForecast",
    "straightTricast",
    "combinationTricast",
  ],
  singleTab: ["single"],
  multipleTab: ["multiple"],
  systemTab: ["system"],
  chainTab: ["chain"],
} as const;

export type CouponTab = keyof typeof dudTypesOfTab;

/**
 * Every kind of bet. The last four are in no tab of the betslip: they come from the backend or the bet
 * builder.
 */
export type DudType =
  | (typeof dudTypesOfTab)[CouponTab][number]
  | "alphabet"
  | "permedYankee"
  | "permedPatent"
  | "dudBuilder";

export interface CouponTabItem {
  readonly tab: CouponTab;
  readonly dudTypes: readonly DudType[];
  readonly enabled: boolean;
}

const settings = object({ enabled: boolean() });

/** The site configuration only switches a tab on or off. */
export function couponTab(tab: CouponTab): Schema<CouponTabItem> {
  return (raw, path) => ({ tab, dudTypes: dudTypesOfTab[tab], ...settings(raw, path) });
}
