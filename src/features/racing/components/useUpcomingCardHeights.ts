import { useWindowDimensions } from "react-native";
import type { RacingTypeEnum } from "../racingTypes";

const headerHeight = 60;
const runnerHeights: Readonly<Record<RacingTypeEnum, number>> = { horseRacing: 74, greyhounds: 52 };
const shownRunners = 3;
/** On small phones, the names of jockey and trainer may take two lines each. */
const smallHorseHeight = 92;

/**
 * Heights for the cards' parts. They are reserved from the start for the player's font size, so that
 * nothing moves when data load.
 */
export function useUpcomingCardHeights(type: RacingTypeEnum) {
  const { fontScale, width } = useWindowDimensions();
  const scale = Math.min(Math.max(fontScale, 1), 1.2);
  const header = Math.round(headerHeight * scale);
  const isTall = width < 360 && type === "horseRacing";
  const runner = Math.round((isTall ? smallHorseHeight : runnerHeights[type]) * scale);
  return { header, runner, card: header + shownRunners * runner };
}
