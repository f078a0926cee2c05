import { translate } from "@/core/localization/translate";
import type { GameModel } from "@/core/sport/GameModel";
import type { MarketModel } from "@/core/sport/MarketModel";
import { findWinnerMarket } from "@/core/sport/marketHelpers";
import type { RacingForecastKind } from "@/features/betslip/builder/forecast/racingForecast";

/** A tab of a race's page: bets on runners, or on the order in which the first ones end. */
export interface RaceTab {
  readonly key: string;
  readonly label: string;
  readonly markets: readonly MarketModel[];
  readonly forecast?: RacingForecastKind;
}

/** Bets on which of two runners is ahead. There may be many of them. */
const isMatchBet = ({ type, marketType }: MarketModel) =>
  [type, marketType].some((name) => name.toLowerCase() === "matchdud");

export function raceTabsOf({ markets, fields }: GameModel): readonly RaceTab[] {
  const say = (key: string) => translate(`SPORT.GAME.MARKETS.${key}.TITLE`);
  const winner = findWinnerMarket(markets);
  const matchBets = markets.filter(isMatchBet);
  const own = markets.filter((market) => market !== winner && !isMatchBet(market));
  const forecastTab = (forecast: RacingForecastKind) => ({
    key: forecast,
    label: say(forecast.toUpperCase()),
    markets: winner ? [winner] : [],
    forecast,
  });
  return [
    ...(winner ? [{ key: "runners", label: say("RUNNERS"), markets: [winner] }] : []),
    ...own.map((market) => ({ key: `${market.id}`, label: market.name, markets: [market] })),
    ...(matchBets.length > 0
      ? [{ key: "matchBets", label: say("MATCHBET"), markets: matchBets }]
      : []),
    ...(winner && fields.isForecastAvailable ? [forecastTab("forecast")] : []),
    ...(winner && fields.isTricastAvailable ? [forecastTab("tricast")] : []),
  ];
}
