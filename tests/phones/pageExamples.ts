/*
 * Supplies the arguments for the test that opens and closes the app's pages one after another. A
 * page's entry is passed on as it stands when the page opens, and a page without an entry opens
 * with undefined. Only the game comes from the given world; the other ids are fixed here and don't
 * follow changes in the sandbox's data. The web addresses use the sandbox's host, so they stay
 * within the network that the tests put in place of the real one.
 */
import type { PageArguments, PageName } from "@/core/navigation/pages";
import type { World } from "../../sandbox/World";

/** The compiler requires an example for each page that can't open without arguments. */
type PageExamples = {
  /**
   * Mapping a name to `never` drops it from the type. Arguments of `{ id: number } | undefined`
   * accept undefined, so such a page is dropped, and an example for it would be an error as an
   * unknown property. Arguments of `{ id: number }` don't accept it, so the name stays and its
   * example is required. An empty object isn't undefined either, which is why VirtualSportsPage is
   * listed although its example has no fields.
   */
  readonly [Name in PageName as undefined extends PageArguments<Name>
    ? never
    : Name]: PageArguments<Name>;
};

/**
 * Shared by the pages for which a place is enough; GamesListPage adds its game ids and title to
 * it.
 */
const place = { place: "menu" };
/**
 * This id is text, unlike the numeric ids of many other pages. The cash-out, details and gift
 * pages all open the same one.
 */
const dudId = "1";

/** Arguments with which each page is opened. */
export function pageExamples(world: World): PageExamples {
  // Looked up on each call, so that the ids below belong to a game that the world has at that
  // moment. The competition falls back to 0 if the game has no parent, and EventResultsPage takes
  // the id as text, unlike GamePage and EventChatPage.
  const game = world.sport.find(1, "live");
  return {
    AppWebPage: { title: "Rules", url: "http://sandbox/rules" },
    PasscodePage: { flow: "setUp" },
    SelectPage: { title: "Country", options: ["Germany", "Ghana"] },
    SelectSeveralPage: { title: "Countries", options: ["Germany", "Ghana"] },
    MessageDetailsPage: {
      message: { id: 501, subject: "Welcome", body: "<p>Good to have you here.</p>", date: 0 },
    },
    BonusDetailsPage: { id: 501, partnerBonusId: 71, place: "sport", location: "sport" },
    FreeSpinsDetailsPage: { id: 509 },
    WinLossFilterPage: { range: { start: "2026-03-01", end: "2026-03-14" } },
    WhatsNewDetailsPage: { title: "Faster bets", content: "<p>One tap is enough.</p>" },
    ComponentsPage: { group: "buttons" },

    BoostedOddsPage: place,
    DudBuilderGamesPage: place,
    CompetitionPage: { competitionId: game.item.parent?.id ?? 0, sportId: 1 },
    CompetitionResultsPage: { matchType: "finished", competitionId: 1 },
    EventChatPage: { gameId: game.item.id },
    EventResultsPage: { matchType: "live", gameId: String(game.item.id) },
    FavoritesPage: { kind: "sport" },
    GamePage: { gameId: game.item.id },
    GamesListPage: { ...place, gameIds: [game.item.id], title: "Selected games" },
    MyTeamsGamesPage: place,
    PopularBetsPage: place,
    RaceDayPage: { type: "horseRacing", day: "2026-03-14" },
    RecommendedMatchesPage: place,
    RegionCompetitionsPage: { sportId: 1 },
    ResultsMatchesFilter: { matchType: "finished" },
    SwipeCardsPage: place,
    TodayGamesPage: place,
    SearchPage: { section: "sport" },

    IdNowVerificationPage: { url: "http://sandbox/rules" },
    VerificationFormPage: { url: "http://sandbox/rules" },
    AccountLinkPage: { contact: "a***@example.com", login: "demo-linked" },
    PhoneCodePage: { title: "Country code", codes: ["DE", "PL"] },

    InvestBrandPage: { brandKey: "1" },
    InvestCollectionPage: { collectionId: 1 },
    BurnOutSheet: { investmentKey: "1" },

    AutoCashoutScreen: { dudId },
    BonusChooserPage: { cardId: "1", switcher: "freeDudSwitcher" },
    CashOutSheet: { dudId },
    DudDetailsPage: { dudId },
    DudBuilderPage: { fixtureId: 1, team1Name: "Kites", team2Name: "Ironworks" },
    ForecastStakePage: { gameId: 1, kind: "forecast", race: "Copper Lane Handicap" },
    GiftDudPage: { dudId },

    CasinoGamePage: { gameId: "10", title: "Belote", mode: "fun" },
    CasinoProvidersPage: { lobby: "slots" },
    CasinoGamesPage: { lobby: "slots", providers: ["1"] },
    StoryViewerPage: { groupId: 1 },
    VideoPage: { videoId: "1" },
    MiniGamePage: { game: "wheel" },
    TournamentDetailsPage: { tournamentId: 1 },
    VirtualGamesPage: {
      providers: [{ title: "Arena", kind: "game", key: "virtual_sports_xqz" }],
    },
    VirtualSportsPage: {},

    BalanceDetailsPage: { documentId: 1, title: "Casino" },
    DepositPage: { balance: "sport" },

    RegistrationContinuePage: { url: "http://sandbox/registration" },
    RegistrationLinkPage: { token: "token" },
    RegistrationPage: { prefilled: {} },
    SmsConfirmPage: { phone: "+49 1512 3456789" },
    TwoFactorCodePage: { qrCodeOrigin: "" },

    DepositLimitHelpCentrePage: { entranceCode: "", modalToken: "" },
    NetDepositRequestPage: { url: "http://sandbox/bank" },
    TimePickerPage: { title: "From" },

    AchievementDetailsPage: { achievementKey: "first_bet" },
    CashbackPage: place,
    LoyaltyExchangeShopPage: place,
    LoyaltyMarketplacePage: place,
    LoyaltyProgramPage: place,
    LoyaltyV2Page: place,
    NftRewardsPage: place,
    PromoCodePage: place,
    PromotionDetailsPage: { promotionId: 1 },
    PartnerProductPage: {
      title: "Chess",
      product: {
        value: "chess",
        productType: 1,
        productUrlType: 1,
        productUrl: "http://sandbox/chess",
        productUrlSubdomain: "",
        productParams: [],
        profileActionType: 0,
      },
    },
  };
}
