/*
 * Describes the rows of the bonuses menu as data: text, icon, when a row is shown and what it
 * opens. `BonusesMenu` keeps the order of this table, filters it with `isShown` and hands
 * `countOf` to `useController` for the badge. A new kind of bonus needs just another entry here.
 */
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { buildSettings } from "@/core/config/buildSettings";
import { hasCasino } from "@/core/config/hasCasino";
import type { BonusesSettings } from "@/core/config/sections/bonuses";
import { openPage } from "@/core/navigation/openPage";
import { openLoyaltyPage } from "@/core/navigation/pageOpeners";
import type { IconName } from "@/ui_kit/pictures/AppIcon";
import type { BonusesController } from "../../BonusesController";

/**
 * The menu uses `title` as the React key as well, so no two rows may share one.
 */
export interface BonusesPageRow {
  /** The key of its text. */
  readonly title: string;
  readonly icon: IconName;
  /**
   * Called on each render of the menu, so it should be quick and change nothing.
   */
  readonly isShown: (site: BonusesSettings) => boolean;
  readonly opens: () => void;
  /**
   * A page of NFTs or shares in houses, not of bonuses: a site that has only these counts as one without
   * bonuses.
   */
  readonly isCollection?: boolean;
  /** For the badge: how many bonuses the page lists. */
  readonly countOf?: (bonuses: BonusesController) => number;
}

/**
 * Tells the opened page where the player came from. Some rows pass the whole object, the loyalty
 * row just the name.
 */
const place = { place: "bonuses" };

/**
 * The site's switch alone isn't enough: the build must allow real money gaming, too.
 */
const hasNftRewards = ({ nftVimbo }: BonusesSettings) =>
  nftVimbo.enabled && buildSettings.realMoneyGamingEnabled;

/** All pages with bonuses that a site can have. */
export const bonusesPageRows: readonly BonusesPageRow[] = [
  {
    title: "BONUSES.TABS.SPORTSBOOK.BONUS_REQUEST",
    icon: "chat",
    isShown: ({ bonusRequest }) => bonusRequest,
    opens: () => openPage("BonusRequestPage"),
  },
  {
    title: "BONUSES.TABS.SPORTSBOOK",
    icon: "football",
    isShown: ({ sportBonuses }) => sportBonuses,
    opens: () => openPage("SportBonusesPage"),
    countOf: ({ sportBonuses }) => sportBonuses.value.length,
  },
  {
    title: "BONUSES.TABS.CASINO_BONUSES",
    icon: "roulette",
    // The switch may be on for a site without a casino, so both are checked. The free spins below
    // follow the same rule.
    isShown: ({ casinoBonuses }) => casinoBonuses && hasCasino(),
    opens: () => openPage("CasinoBonusesPage"),
    countOf: ({ casinoBonuses }) => casinoBonuses.value.length,
  },
  {
    title: "BONUSES.TABS.FREESPINS",
    icon: "slots",
    isShown: ({ freespins }) => freespins && hasCasino(),
    opens: () => openPage("FreeSpinsPage"),
    // Counts just the unclaimed free spins, unlike the sport and casino rows, which count their
    // whole list.
    countOf: ({ freeSpins }) => freeSpins.unclaimed.value.length,
  },
  {
    title: "BONUSES.TABS.BONUSES_HISTORY",
    icon: "clock",
    isShown: ({ bonusHistory }) => bonusHistory,
    opens: () => openPage("BonusHistoryPage"),
  },
  {
    title: "BONUSES.TABS.PROMO_CODE",
    icon: "tag",
    isShown: ({ promoCode }) => promoCode,
    opens: () => openPage("PromoCodePage", place),
  },
  {
    title: "BONUSES.TABS.SCRATCH_CARDS",
    icon: "scratchCard",
    isShown: ({ scratchCards }) => scratchCards,
    opens: () => openPage("ScratchCardPage"),
  },
  {
    title: "LEFT_DRAWER.LOYALTY_PROGRAM",
    icon: "crown",
    // Needs both the site's switch and the partner's own setting.
    isShown: ({ loyaltyProgram }) =>
      loyaltyProgram.enabled && partnerConfig().isUsingLoyaltyProgram,
    opens: () => openLoyaltyPage(place.place),
  },
  {
    title: "BONUSES.TABS.CASHOUT",
    icon: "coins",
    isShown: ({ casinoCashback }) => casinoCashback,
    opens: () => openPage("CashbackPage", place),
  },
  {
    title: "BONUSES.TABS.NFT_REWARDS",
    icon: "gift",
    isCollection: true,
    isShown: hasNftRewards,
    opens: () => openPage("NftRewardsPage", place),
  },
  {
    title: "BONUSES.TABS.MEROVANE",
    icon: "home",
    isCollection: true,
    // Asks for all that the NFT row above needs plus a switch of its own, so this row never
    // appears without that one.
    isShown: (site) => hasNftRewards(site) && site.nftVimbo.meorvane,
    // Opens the same page as the row above; `isMerovane` is what tells them apart.
    opens: () => openPage("NftRewardsPage", { ...place, isMerovane: true }),
  },
  {
    title: "USER.USER_PAGE.REFER_A_FRIEND.TITLE",
    icon: "userPlus",
    isShown: ({ referAFriend }) => referAFriend,
    opens: () => openPage("ReferFriendPage"),
  },
];
