/*
 * Describes a forecast bet in two translated texts, a title looked up from its bet type and a
 * count of its combinations, both derived from the same picks and kind.
 */
import { dudTypes } from "@/core/bets/dudTypes";
import { translate } from "@/core/localization/translate";
import {
  forecastCombinationCount,
  forecastDudType,
  type PlaceSelections,
  type RacingForecastKind,
} from "../../builder/forecast/racingForecast";

/** A forecast or tricast in words: "Combination forecast", "6 bets". */
export function describeForecast(picks: PlaceSelections, kind: RacingForecastKind) {
  // Only a count of exactly 1 takes the singular text; 0 and 2 both take BETS.
  const count = forecastCombinationCount(picks, kind);
  return {
    title: translate(dudTypes[forecastDudType(kind, picks)].title),
    count: translate(`RACING.FORECAST.${count === 1 ? "ONE_BET" : "BETS"}`, { count: `${count}` }),
  };
}
