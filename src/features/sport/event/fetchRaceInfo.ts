import { reportError } from "@/core/diagnostics/reportError";
import { HttpError } from "@/core/http/HttpError";
import { httpGetJson } from "@/core/http/httpGetJson";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { after } from "@/core/time/timers";
import { emptyRaceInfo, type RaceInfoModel, readRaceInfoModel } from "./RaceInfoModel";

export type FetchRaceInfo = (gameId: number, signal: AbortSignal) => Promise<RaceInfoModel>;

/** Time in ms before a feed that is down is requested again. */
const retryPause = 20_000;

/**
 * Loads race cards from the racing feed at this URL. Returns an empty one if the feed doesn't have the
 * race. While the feed is down, retries until aborted.
 */
export const fetchRaceInfoFrom =
  (feedUrl: string): FetchRaceInfo =>
  async (gameId, signal) => {
    while (!signal.aborted) {
      try {
        const { data } = await httpGetJson(`${feedUrl}/rc/${gameId}.json`, { signal });
        return isJsonObject(data) ? readRaceInfoModel(data) : emptyRaceInfo;
      } catch (error) {
        if (signal.aborted) break;
        if (!(error instanceof HttpError)) reportError(error, `race ${gameId}`);
        if (!isDown(error)) break;
      }
      await pause(signal);
    }
    return emptyRaceInfo;
  };

const isDown = (error: unknown) =>
  error instanceof HttpError && (error.status === undefined || error.status >= 500);

const pause = (signal: AbortSignal) =>
  new Promise<void>((resolve) => {
    const stopWaiting = after(retryPause, resolve);
    signal.addEventListener("abort", () => {
      stopWaiting();
      resolve();
    });
  });
