import { translate } from "@/core/localization/translate";

/**
 * "1 hour 20 min" from now to the start, which is in epoch seconds. Empty in the last minute. Afterwards
 * "Off": the race has begun.
 */
export function timeToStartText(startTs: number): string {
  const left = startTs - Math.floor(Date.now() / 1000);
  if (left < 1) return translate("SPORT.GAME.RACING.TIME_PASSED.TITLE");
  const hours = Math.floor(left / 3600);
  const minutes = Math.floor((left % 3600) / 60);
  return [
    hours > 0 &&
      `${hours} ${translate(hours === 1 ? "SPORT.GAME.RACING.HOUR.TITLE" : "SPORT.GAME.RACING.HOURS.TITLE")}`,
    (minutes > 0 || hours > 0) && `${minutes} ${translate("SPORT.GAME.RACING.MIN.TITLE")}`,
  ]
    .filter(Boolean)
    .join(" ");
}
