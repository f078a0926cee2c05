import type { ComponentType } from "react";
import { RunningJackpotsSection } from "@/features/casino/jackpots/components/RunningJackpotsSection";
import { AIRecommendedSlots } from "@/features/casino/recommended/components/AIRecommendedSlots";
import { FavoriteCasinoSection } from "@/features/casino/recommended/components/FavoriteCasinoSection";
import { RecentCasinoGamesSection } from "@/features/casino/recommended/components/RecentCasinoGamesSection";
import { RecommendedSlotsSection } from "@/features/casino/recommended/components/RecommendedSlotsSection";
import { TopSlotsSection } from "@/features/casino/recommended/components/TopSlotsSection";
import { TopTableGamesSection } from "@/features/casino/recommended/components/TopTableGamesSection";
import { FriendsSystemSection } from "@/features/chat/messenger/components/FriendsSystemSection";
import { BoostedBetsSection } from "@/features/sport/featured/components/BoostedBetsSection";
import { FavoriteSportsSection } from "@/features/sport/featured/components/FavoriteSportsSection";
import { NationalEventsSection } from "@/features/sport/featured/components/NationalEventsSection";
import { PopularMatchesSection } from "@/features/sport/featured/components/PopularMatchesSection";
import { RecommendedMatchesSection } from "@/features/sport/featured/components/RecommendedMatchesSection";
import { SportbookEventsSection } from "@/features/sport/featured/components/SportbookEventsSection";
import { TopWinningBetsSection } from "@/features/sport/featured/components/TopWinningBetsSection";
import { UpcomingEventsSection } from "@/features/sport/featured/components/UpcomingEventsSection";
import { MultiWalletSection } from "@/features/wallet/staking/rates/components/MultiWalletSection";
import { BannersSection } from "../components/BannersSection";
import { AdvancedLoyaltySection } from "../components/buttons/AdvancedLoyaltySection";
import { BonusPieSection } from "../components/buttons/BonusPieSection";
import { CmsMenuSection } from "../components/buttons/CmsMenuSection";
import { InvestBookSection } from "../components/buttons/InvestBookSection";
import { OlympicsSection } from "../components/buttons/OlympicsSection";
import {
  FooterFirstSection,
  FooterSection,
  InfoBannerFooterSection,
  LicenceStrip,
  PartnersListSection,
  PaymentsListSection,
} from "../components/footerSections";
import { StoriesSection } from "../components/StoriesSection";
import type { HomeSectionId } from "../homeSectionOrder";

/** The sections that the site's editors can arrange. Each hides itself when it has nothing to show. */
export const homeSections: { readonly [Id in HomeSectionId]?: ComponentType } = {
  friendsSystem: FriendsSystemSection,
  multiWallet: MultiWalletSection,
  banners: BannersSection,
  stories: StoriesSection,
  runningJackpots: RunningJackpotsSection,
  olympics: OlympicsSection,
  cmsMenu: CmsMenuSection,
  advancedLoyalty: AdvancedLoyaltySection,
  bonusPie: BonusPieSection,
  investBook: InvestBookSection,
  upcomingEvents: UpcomingEventsSection,
  recentCasinoGames: RecentCasinoGamesSection,
  recommendedMatches: RecommendedMatchesSection,
  sportbookEvents: SportbookEventsSection,
  popularMatches: PopularMatchesSection,
  nationalEvents: NationalEventsSection,
  boostedBets: BoostedBetsSection,
  favoriteSports: FavoriteSportsSection,
  aiRecommendedSlots: AIRecommendedSlots,
  favoriteCasino: FavoriteCasinoSection,
  topSlots: TopSlotsSection,
  topTableGames: TopTableGamesSection,
  recommendedSlots: RecommendedSlotsSection,
  topWinningBets: TopWinningBetsSection,
  footerFirst: FooterFirstSection,
  partnersList: PartnersListSection,
  paymentsList: PaymentsListSection,
  infoBannerFooter: InfoBannerFooterSection,
  footer: FooterSection,
  licence: LicenceStrip,
};
