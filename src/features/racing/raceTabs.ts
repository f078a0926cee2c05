/*
 * Turns a race's markets into the tabs of its page. The winner market comes first and serves the
 * forecast and tricast tabs again, match bets share a single tab, and each remaining market gets
 * one of its own.
 */
import { translate } from "@/core/localization/translate";
import type { GameModel } from "@/core/sport/GameModel";
import type { MarketModel } from "@/core/sport/MarketModel";
import { findWinnerMarket } from "@/core/sport/marketHelpers";
import type { RacingForecastKind } from "@/features/betslip/builder/forecast/racingForecast";

/** A tab on a race's page: bets on runners, or on the order in which they finish. */
export interface RaceTab {
  readonly key: string;
  readonly label: string;
  readonly markets: readonly MarketModel[];
  /**
   * Set only on the forecast and tricast tabs. They hold the same winner market as the "runners"
   * tab, so this field and `key` tell them apart.
   */
  readonly forecast?: RacingForecastKind;
}

/** Bets on which of two runners is ahead. There may be many of them. */
const isMatchBet = ({ type, marketType }: MarketModel) =>
  [type, marketType].some((name) => name.toLowerCase() === "matchdud");

const forecastTitles: Readonly<Record<RacingForecastKind, string>> = {
  forecast: "SPORT.GAME.MARKETS.FORECAST.TITLE",
  tricast: "SPORT.GAME.MARKETS.TRICAST.TITLE",
};

export function raceTabsOf({ markets, fields }: GameModel): readonly RaceTab[] {
  const winner = findWinnerMarket(markets);
  const matchBets = markets.filter(isMatchBet);
  // The winner is excluded by identity, not by id. Without a winner market, the first test
  // excludes nothing.
  const own = markets.filter((market) => market !== winner && !isMatchBet(market));
  const forecastTab = (forecast: RacingForecastKind) => ({
    key: forecast,
    label: translate(forecastTitles[forecast]),
    markets: winner ? [winner] : [],
    forecast,
  });
  // A winner, two match bets, another market with id 7 and only the forecast available give the
  // keys "runners", "7", "matchBets", "forecast".
  return [
    ...(winner
      ? [
          {
            key: "runners",
            label: translate("SPORT.GAME.MARKETS.RUNNERS.TITLE"),
            markets: [winner],
          },
        ]
      : []),
    ...own.map((market) => ({ key: `${market.id}`, label: market.name, markets: [market] })),
    ...(matchBets.length > 0
      ? [
          {
            key: "matchBets",
            label: translate("SPORT.GAME.MARKETS.MATCHBET.TITLE"),
            markets: matchBets,
          },
        ]
      : []),
    ...(winner && fields.isForecastAvailable ? [forecastTab("forecast")] : []),
    ...(winner && fields.isTricastAvailable ? [forecastTab("tricast")] : []),
  ];
}
