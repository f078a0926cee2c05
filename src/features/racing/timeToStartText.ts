import { translate } from "@/core/localization/translate";

/** "1 hour 20 min", from now to the start in epoch seconds. In the last minute it says nothing. */
export function timeToStartText(startTs: number): string {
  const left = startTs - Math.floor(Date.now() / 1000);
  const say = (key: string) => translate(`SPORT.GAME.RACING.${key}.TITLE`);
  if (left < 1) return say("TIME_PASSED");
  const hours = Math.floor(left / 3600);
  const minutes = Math.floor((left % 3600) / 60);
  return [
    hours > 0 && `${hours} ${say(hours === 1 ? "HOUR" : "HOURS")}`,
    (minutes > 0 || hours > 0) && `${minutes} ${say("MIN")}`,
  ]
    .filter(Boolean)
    .join(" ");
}
