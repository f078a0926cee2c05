import type { PageArguments, PageName } from "@/core/navigation/pages";
import type { World } from "../../sandbox/World";

/** A page that can't open without arguments needs some here: the compiler asks for them. */
type PageExamples = {
  readonly [Name in PageName as undefined extends PageArguments<Name>
    ? never
    : Name]: PageArguments<Name>;
};

const place = { place: "menu" };
const dudId = "1";

/** What each page is opened with, to see that it opens. */
export function pageExamples(world: World): PageExamples {
  const game = world.sport.find(1, "live");
  return {
    AppWebPage: { title: "Rules", url: "http://sandbox/rules" },
    PasscodePage: { flow: "setUp" },
    SelectPage: { title: "Country", options: ["Germany", "Ghana"] },
    SelectSeveralPage: { title: "Countries", options: ["Germany", "Ghana"] },
    ComponentsPage: { group: "buttons" },

    BoostedOddsPage: place,
    CompetitionPage: { competitionId: game.item.parent?.id ?? 0, sportId: 1 },
    FavoritesPage: { kind: "sport" },
    GamePage: { gameId: game.item.id },
    PopularBetsPage: place,
    RecommendedMatchesPage: place,
    SearchPage: { section: "sport" },

    AutoCashoutScreen: { dudId },
    BonusChooserPage: { cardId: "1", switcher: "freeDudSwitcher" },
    CashOutSheet: { dudId },
    DudDetailsPage: { dudId },
    DudBuilderPage: { fixtureId: 1, team1Name: "Kites", team2Name: "Ironworks" },
    ForecastStakePage: { gameId: 1, kind: "forecast", race: "Copper Lane Handicap" },
    GiftDudPage: { dudId },

    MiniGamePage: { game: "wheel" },
    TournamentDetailsPage: { tournamentId: 1 },
    VirtualGamesPage: { gameKey: "football" },
    VirtualSportsPage: {},

    DepositPage: { balance: "sport" },

    RegistrationContinuePage: { url: "http://sandbox/registration" },
    RegistrationLinkPage: { token: "token" },
    RegistrationPage: { prefilled: {} },
    SmsConfirmPage: { phone: "+49 1512 3456789" },
    TwoFactorCodePage: { qrCodeOrigin: "" },

    CashbackPage: place,
    LoyaltyExchangeShopPage: place,
    LoyaltyMarketplacePage: place,
    LoyaltyProgramPage: place,
    LoyaltyV2Page: place,
    NftRewardsPage: place,
    PromoCodePage: place,
    PromotionDetailsPage: { promotionId: "1" },
  };
}
