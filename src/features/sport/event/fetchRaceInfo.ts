import { isMap } from "@/core/backend/isMap";
import { reportError } from "@/core/diagnostics/reportError";
import { HttpError } from "@/core/http/HttpError";
import { httpGetJson } from "@/core/http/httpGetJson";
import { emptyRaceInfo, type RaceInfoModel, readRaceInfoModel } from "./RaceInfoModel";

export type FetchRaceInfo = (gameId: number, signal: AbortSignal) => Promise<RaceInfoModel>;

/**
 * Asks the racing feed at this address; without one, the host that the app came from. A race that it
 * doesn't know is shown without it.
 */
export const fetchRaceInfoFrom =
  (feedUrl: string): FetchRaceInfo =>
  async (gameId, signal) => {
    try {
      const { data } = await httpGetJson(`${feedUrl}/rc/${gameId}.json`, { signal });
      return isMap(data) ? readRaceInfoModel(data) : emptyRaceInfo;
    } catch (error) {
      if (!(error instanceof HttpError) && !signal.aborted) reportError(error, `race ${gameId}`);
      return emptyRaceInfo;
    }
  };
