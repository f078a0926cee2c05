import type { LimitPeriod } from "../config/limitPeriods";
import type { CasinoGame } from "../content/CasinoGame";
import type { CMSMenuIntegrationData } from "../content/CMSMenuModel";
import type { CalendarDay, CalendarPeriod } from "../time/calendarDays";
import type { TimeOfDay } from "../time/TimeOfDay";

/**
 * A page's arguments (plain data, `undefined` for none) and the result that it returns when it closes.
 */
export interface Page<Arguments = undefined, Result = undefined> {
  readonly arguments: Arguments;
  readonly result: Result;
}

export type FavoritesKind = "sport" | "casino" | "eSport";

/** The partner's mini games, each on a web page of its own. */
export type MiniGame =
  | "cryptoKestrom"
  | "drolun"
  | "fendaris"
  | "pavlet"
  | "trebuchet"
  | "wheel"
  | "wheelCup"
  | "wheelKestrom"
  | "winWheel"
  | "zumbro";

/** Where the player comes from, for analytics. */
interface Place {
  readonly place: string;
}

/** The page's title, if it shouldn't be the usual one. */
interface Titled {
  readonly title?: string;
}

interface Choice {
  readonly title: string;
  readonly options: readonly string[];
  readonly isSearchable?: boolean;
  readonly testIDs?: ChoiceTestIDs;
}

/** Test ids of a selection page: its title, its close button and its options. */
export interface ChoiceTestIDs {
  readonly title?: string;
  readonly close?: string;
  readonly options: readonly string[];
}

/** Texts that every partner has to publish. */
export type InformationPageKind = "privacyPolicy" | "amlPolicy" | "termsAndConditions";

export type CasinoLobby = "slots" | "live";

/** A casino game that can start at once. */
export interface CasinoGameLaunch {
  /** The game's id on its provider's server. */
  readonly gameId: string;
  readonly title: string;
  readonly mode: "real" | "fun";
  /** Shown until the game has started. */
  readonly cover?: Pick<CasinoGame, "image" | "fallbackImage" | "providerTitle">;
  /**
   * Whether the game belongs to the casino. Players for whom the casino is switched off, which may only
   * be known after the login, can't play such games for real money.
   */
  readonly isOfCasino?: boolean;
}

/** A casino game of which a link only contains the id in the catalogue: the page looks up the rest. */
export interface CasinoGameLink extends Titled, Place {
  readonly catalogId: string;
}

/** A provider of virtual sports, or one game, as the site's editors name it. */
export interface VirtualSportsProvider {
  readonly title: string;
  readonly kind: "game" | "product";
  readonly key: string;
}

/** The balance that a deposit goes to, or that a withdrawal comes from. */
export type BalanceKind = "sport" | "casino";

/** Every page of the app. One that no feature has built yet opens as under construction. */
export interface Pages {
  // General pages: start-up, messages, passcode, and choosers for dates and options
  /** Opens instead of the main pages, or above them if `isOverApp`. */
  AppUpdatePage: Page<{ isOverApp: boolean } | undefined>;
  /** A web page inside the app. */
  AppWebPage: Page<{
    title: string;
    url: string;
    /** Without the site's own menus. */
    isBare?: boolean;
  }>;
  /** Returns the chosen day. Without bounds, it asks for a birthday, and takes only those of adults. */
  CustomCalendar: Page<
    | { title?: string; day?: CalendarDay; firstDay?: CalendarDay; lastDay?: CalendarDay }
    | undefined,
    CalendarDay
  >;
  /** Returns the chosen period: up to a month, or `maxDays`, and none of it in the future. */
  CustomRoundedCalendar: Page<
    { title?: string; period?: CalendarPeriod; maxDays?: number } | undefined,
    CalendarPeriod
  >;
  DeveloperSettingsPage: Page;
  LoadPage: Page;
  /** The main tabs, with the menu beside them. */
  MainNavigationPage: Page;
  MessageDetailsPage: Page<{
    message: {
      readonly id: number;
      readonly subject: string;
      /** HTML. */
      readonly body: string;
      /** Seconds since the epoch. */
      readonly date: number;
    };
  }>;
  MessagesFilterPage: Page;
  MessagesPage: Page;
  NetworkDebugPage: Page;
  /** Shows the message that was tapped last in the network log. */
  NetworkEntryPage: Page;
  NoConnectionPage: Page;
  /** Sets a passcode up, or takes it away. */
  PasscodePage: Page<{
    flow: "setUp" | "remove";
    /** Also enables face or fingerprint. */
    withBiometrics?: boolean;
  }>;
  /** Returns the index of the chosen option: at once, or after a tap on the confirm button. */
  SelectPage: Page<Choice & { selected?: number; confirmText?: string }, number>;
  /** Returns the indexes of all chosen options. */
  SelectSeveralPage: Page<
    Choice & {
      selected?: readonly number[];
      confirmText?: string;
      /** Disables the confirm button while nothing is chosen. */
      needsChoice?: boolean;
      /** The first option means "all", and a reset button selects it again. */
      canReset?: boolean;
    },
    readonly number[]
  >;
  /** Returns the chosen time, at least an hour from each bound. */
  TimePickerPage: Page<
    { title: string; time?: TimeOfDay; after?: TimeOfDay; before?: TimeOfDay },
    TimeOfDay
  >;
  WhatsNewDetailsPage: Page<{ title: string; content: string }>;
  WhatsNewPage: Page;

  // Pages for developers
  ComponentsPage: Page<{ group: string }>;

  // Sport
  BoostedOddsPage: Page<Place>;
  /** The games of a competition. With `competitionId` 0, those of all competitions in the region. */
  CompetitionPage: Page<{
    competitionId: number;
    regionId?: number;
    sportId?: number;
    /** Shown until the games have loaded. */
    sportName?: string;
    regionName?: string;
    isEsport?: boolean;
    /** Name of a time filter: only upcoming games within it. Without it, live ones, too. */
    time?: string;
  }>;
  /** The results of one competition, from the last search on `ResultsMatchesPage`. */
  CompetitionResultsPage: Page<{ matchType: "finished" | "live"; competitionId: number }>;
  /** The games whose outcomes can be combined in the bet builder. */
  DudBuilderGamesPage: Page<Place>;
  /** The filter for results, on a sheet. */
  ResultsMatchesFilter: Page<{ matchType: "finished" | "live" }>;
  /** The result of one game and its winning outcomes. */
  EventResultsPage: Page<{ matchType: "finished" | "live"; gameId: string }>;
  FavoritesPage: Page<{ kind: FavoritesKind }>;
  /** The players' chat about a game. */
  EventChatPage: Page<{ gameId: number }>;
  FilterSportPage: Page;
  GamePage: Page<{ gameId: number; asModalSheet?: boolean }>;
  /** A list of these games, which may be of different sports. */
  GamesListPage: Page<{ gameIds: readonly number[]; title: string } & Place>;
  HomePage: Page;
  LiveCalendarPage: Page<Titled | undefined>;
  LivePage: Page;
  MyTeamsEditPage: Page;
  /** The games of all teams that the player follows, or of one. */
  MyTeamsGamesPage: Page<{ teamId?: number } & Place>;
  OlympicsGamesPage: Page;
  PopularBetsPage: Page<Place>;
  /** The races of one day, in one region or in all. */
  RaceDayPage: Page<{
    type: "horseRacing" | "greyhounds";
    day: CalendarDay;
    region?: { id: number; name: string };
  }>;
  RacingLandingPage: Page<Titled | undefined>;
  RecommendedMatchesPage: Page<Place>;
  /** The competitions of a sport by region; those of the named region are unfolded. */
  RegionCompetitionsPage: Page<{ sportId: number; regionId?: number }>;
  ResultsMatchesPage: Page;
  SportPage: Page;
  ESportPage: Page;
  PrematchPage: Page;
  /** Games as a stack of cards: the player swipes the bets that they want. */
  SwipeCardsPage: Page<Place>;
  SearchPage: Page<{ section: "sport" | "casino" }>;
  /** All games that are still to start today. */
  TodayGamesPage: Page<Place>;
  /** All games that start in the next hours or days: at first, those of this period. */
  UpcomingEventsPage: Page<{ period: LimitPeriod } | undefined>;
  /** A video of YouTube. */
  VideoPage: Page<{ videoId: string }>;

  // Betslip and bets
  /** Shows which multiples get a bonus. */
  AccumulatorBonusPage: Page;
  /** Returns the id of the free bet or boost that the player chose for a card of the slip. */
  BonusChooserPage: Page<
    { cardId: string; switcher: "freeDudSwitcher" | "profitBoosterSwitcher" },
    number
  >;
  /** The placed bets, as a tab of another page. */
  BetsTab: Page;
  /** Where the player enters a booking number. */
  BookingTab: Page;
  /** The provider's page, where the player combines outcomes of one game. */
  DudBuilderPage: Page<{ fixtureId: number; team1Name: string; team2Name: string }>;
  /** The stake of a bet that was combined in the bet builder. */
  DudBuilderStakePage: Page;
  /** A reduced betslip, for a bet on a single outcome. */
  ExpandedSingleWidget: Page;
  /** The stake of a bet on the order in which a race ends. `race` names it, with its time. */
  ForecastStakePage: Page<{ gameId: number; kind: "forecast" | "tricast"; race: string }>;
  /** Explains free bets. */
  FreeDudInfoPage: Page;
  /** Returns the settings for quick bets: the stake as typed, and which balance pays. */
  QuickDudEditWidget: Page<undefined, { stake: string; paysFromMainBalance: boolean }>;
  /** Stays open until no quick bet is in flight. */
  QuickDudLoadingSheet: Page;
  /** Another player's placed bet. Returns "add" if this player wants the same. */
  SharedDudPage: Page<undefined, "add">;
  AutoCashoutScreen: Page<{ dudId: string }>;
  CashOutSheet: Page<{ dudId: string }>;
  CashoutChangesSettingsPage: Page;
  CouponSettingsPage: Page;
  DudDetailsPage: Page<{ dudId: string }>;
  ExpandedCouponPage: Page;
  GiftDudPage: Page<{ dudId: string }>;
  MyBetsFilter: Page;
  MyBetsPage: Page;
  /** The multiples of the day. */
  PredefinedMultiplesPage: Page<Titled | undefined>;

  // Casino
  AIRecommendedCasinoSlotsPage: Page;
  /** Starts one game: for real money, unless `mode` is "fun" or the game can only be played for fun. */
  CasinoGamePage: Page<CasinoGameLaunch | CasinoGameLink>;
  /** The games of these providers, by their keys in the lobby. */
  CasinoGamesPage: Page<{ lobby: CasinoLobby; providers: readonly string[] } & Titled>;
  CasinoPage: Page;
  CasinoProvidersPage: Page<{ lobby: CasinoLobby }>;
  /** The site's "Games" section: casino games outside the lobbies. */
  GamesChapterPage: Page<Titled | undefined>;
  /** Games besides sport and casino, such as poker and TV games. */
  GamesPage: Page;
  /** Opens at the given jackpot. */
  JackpotsPage: Page<{ jackpotId: string } | undefined>;
  LiveCasinoPage: Page;
  /** `title` is that of the button that led here; without it, the game's own. */
  MiniGamePage: Page<{ game: MiniGame; title?: string }>;
  PinnaclePage: Page<Titled | undefined>;
  PokerPage: Page<Titled | undefined>;
  /** A game in which players predict results. */
  PredictorPage: Page<Titled | undefined>;
  /** All games that the backend suggests to the player. */
  RecommendedCasinoSlotsScreen: Page;
  SlotsPage: Page;
  TournamentDetailsPage: Page<{ tournamentId: number } & Partial<Place>>;
  TournamentFiltersPage: Page;
  TournamentsPage: Page<(Titled & Partial<Place>) | undefined>;
  TvGamesPage: Page<Titled | undefined>;
  /** Virtual sports of these providers, one game at a time. */
  VirtualGamesPage: Page<{ providers: readonly VirtualSportsProvider[] } & Titled>;
  /** All virtual sports. Opens with those of the provider that the key names, if any. */
  VirtualSportsPage: Page<{ gameKey?: string } & Titled>;

  // Money
  ActiveInvestmentsPage: Page;
  /** The single movements behind an entry of the balance history. */
  BalanceDetailsPage: Page<{ documentId: number; title: string }>;
  BalanceHistoryFilter: Page;
  /** Opens with the filter that the player used last, or with the latest entries. */
  BalanceHistoryPage: Page<{ showsLatest: boolean } | undefined>;
  /** Edits a bank account, or adds one if there's no id. */
  BankAccountFormPage: Page<{ accountId: number } | undefined>;
  BankAccountsPage: Page;
  /** The form of the method that the player has chosen. */
  DepositMakeMethod: Page;
  DepositPage: Page<{ balance: BalanceKind }>;
  InvestBookBetslipPage: Page;
  InvestBookPage: Page;
  /** All that one brand offers to investors. */
  InvestBrandPage: Page<{ brandKey: string }>;
  InvestCollectionPage: Page<{ collectionId: number }>;
  /** Sells an investment back, or a part of it. */
  BurnOutSheet: Page<{ investmentKey: string }>;
  InvestCollectionsPage: Page;
  MultiWalletPage: Page;
  /** The bank's page, where players ask for another net deposit limit. */
  NetDepositRequestPage: Page<{ url: string }>;
  PaymentWebPage: Page;
  StakingPage: Page;
  TransferPage: Page;
  WalletPage: Page<{ tab?: "deposit" | "withdraw"; balance?: BalanceKind } | undefined>;
  WalletsPage: Page;
  /** Returns the days that the report should cover. */
  WinLossFilterPage: Page<{ range: CalendarPeriod }, CalendarPeriod>;
  WinLossPage: Page;
  /** The form of the method that the player has chosen. */
  WithdrawalMakeMethod: Page;
  WithdrawalPage: Page;

  // Login and registration
  /**
   * Proves that an account on another site is the player's. Returns the code that they got by e-mail.
   */
  AccountLinkPage: Page<{ contact: string } & ({ login: string } | { personalId: string }), string>;
  /** Returns the password as typed, not checked yet. */
  ConfirmPasswordPage: Page<undefined, string>;
  ExternalLoginPage: Page;
  /** `contact` is what the player has typed already: an e-mail address, or a phone number from "+" on. */
  ForgotPasswordPage: Page<{ contact: string } | undefined>;
  /** Returns `undefined` if the player didn't log in. */
  LoginPage: Page<undefined, "loggedIn">;
  /** Selects the country code of a phone number. Takes and returns countries as two-letter codes. */
  PhoneCodePage: Page<{ title: string; codes: readonly string[]; selected?: string }, string>;
  /** Goes on with a registration when the bank has sent the player back. */
  RegistrationContinuePage: Page<{ url: string }>;
  /** The bank at which new players of some brands identify themselves. */
  RegistrationLinkPage: Page<{ token: string }>;
  RegistrationPage: Page<{ prefilled: Readonly<Record<string, string>> }>;
  RegistrationSuccessScreen: Page;
  RemindUsernamePage: Page;
  /** Returns the code as typed. */
  SmsConfirmPage: Page<{ actionType?: number; phone?: string; username?: string }, string>;
  SmsConfirmationPage: Page;
  TwoFactorCodePage: Page<{ qrCodeOrigin: string }>;
  UkDocumentCheckPage: Page;

  // Account
  /** `contact` as on `ForgotPasswordPage`. */
  AccountBlockedPage: Page<{ contact: string } | undefined>;
  AccountClosurePage: Page;
  AccountClosureReasonsPage: Page;
  AppNotificationsPage: Page;
  AvailabilityPeriodPage: Page;
  BettingBlockPage: Page;
  /**
   * A third-party assistant that reviews a new deposit limit with the player. The codes may be empty.
   */
  DepositLimitHelpCentrePage: Page<{ entranceCode: string; modalToken: string }>;
  DocumentsPage: Page;
  GamStopPage: Page;
  GeolocationVerificationPage: Page;
  IdNowVerificationPage: Page<{ url: string }, "done" | "failed">;
  KycProcessPage: Page;
  LanguagePage: Page;
  LimitsPage: Page;
  NatureOfWorkPage: Page;
  NotificationPreferencesPage: Page;
  OddsChangesSettingsPage: Page;
  OddsFormatSettingsPage: Page;
  PermanentExclusionInfoPage: Page;
  PersonalInformationPage: Page;
  /** How often players want to hear how long they have played. */
  RealityCheckPage: Page;
  ReferFriendPage: Page;
  SaferGamblingPage: Page;
  SecuritySettingsPage: Page;
  UserChangePassword: Page;
  SelfExclusionPage: Page;
  SettingsPage: Page;
  /** Tells players of some brands how to prove who they are before they bet. */
  SportBlockerSheet: Page;
  SessionDurationPage: Page;
  SessionInfoPage: Page;
  ThemePage: Page;
  TimeOutPage: Page;
  TwoFactorSettingsPage: Page;
  UserChangeAvatarPage: Page;
  UserPage: Page;
  /** A provider's form, where players verify their identity. */
  VerificationFormPage: Page<{ url: string }, "done" | "failed">;

  // Rewards
  AchievementDetailsPage: Page<{ achievementKey: string }>;
  AchievementsInfoPage: Page;
  AchievementsPage: Page;
  AchievementsWebPage: Page;
  /** One of the player's bonuses, from its product's list or from the deposit page. */
  BonusDetailsPage: Page<{
    id: number;
    partnerBonusId: number;
    place: "sport" | "casino";
    location: "sport" | "casino" | "deposit";
  }>;
  BonusHistoryFilterPage: Page;
  BonusHistoryPage: Page;
  BonusesPage: Page;
  BonusJourneyPage: Page;
  BonusRequestPage: Page;
  CashbackPage: Page<Place>;
  CasinoBonusesPage: Page;
  FreeSpinsDetailsPage: Page<{ id: number }>;
  FreeSpinsPage: Page;
  LoyaltyExchangePointsPage: Page;
  LoyaltyExchangeShopPage: Page<Place>;
  LoyaltyMarketplacePage: Page<Place & { tab?: "orders" }>;
  LoyaltyProgramPage: Page<Place>;
  LoyaltyV2Page: Page<Place>;
  /** Exchanges points for NFTs; with `isMerovane` for shares in houses. */
  NftRewardsPage: Page<Place & { isMerovane?: boolean }>;
  NftWithdrawalPage: Page;
  PromoCodePage: Page<Place>;
  PromotionDetailsPage: Page<{ promotionId: number }>;
  PromotionsPage: Page<(Titled & Partial<Place>) | undefined>;
  ScratchCardPage: Page;
  ShopOrderFilterPage: Page;
  SportBonusesPage: Page;

  // Web and information
  /** Plays the stories of a group, then those of the next group that has new ones. */
  StoryViewerPage: Page<{ groupId: number }>;
  BlogPage: Page<Titled | undefined>;
  /**
   * A third-party product on a web page. The editors choose which of the player's data its URL contains.
   */
  PartnerProductPage: Page<{ title: string; product: CMSMenuIntegrationData }>;
  /** All information pages, or one group of them. */
  InformationChaptersPage: Page<(Titled & { groupId?: number }) | undefined>;
  /** A page of text from the CMS, found by its kind or its slug. */
  InformationPage: Page<
    { title?: string; slug?: string; kind?: InformationPageKind; withSupport?: boolean } | undefined
  >;
  LeagueCentrePage: Page;
  /** The player's private chats. Opens one of them, or one of the messenger's lists. */
  MessengerPage: Page<{ contactId?: string; listType?: string } | undefined>;
  SocialMessengerPage: Page;
  StakeFaqPage: Page;
}

export type PageName = keyof Pages;

export type PageArguments<Name extends PageName> = Pages[Name]["arguments"];

export type PageResult<Name extends PageName> = Pages[Name]["result"];
