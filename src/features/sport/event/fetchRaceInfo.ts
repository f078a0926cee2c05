import type { Json } from "@/core/backend/protocol";
import { reportError } from "@/core/diagnostics/reportError";
import { HttpError } from "@/core/http/HttpError";
import { httpGetJson } from "@/core/http/httpGetJson";
import { readMap } from "@/core/sport/readValue";
import { emptyRaceInfo, type RaceInfoModel, readRaceInfoModel } from "./RaceInfoModel";

export type FetchRaceInfo = (gameId: number, signal: AbortSignal) => Promise<RaceInfoModel>;

/** Asks the racing feed at this address. A race that it doesn't know is shown without it. */
export const fetchRaceInfoFrom =
  (feedUrl: string): FetchRaceInfo =>
  async (gameId, signal) => {
    if (!feedUrl) return emptyRaceInfo;
    try {
      const { data } = await httpGetJson(`${feedUrl}/rc/${gameId}.json`, { signal });
      return readRaceInfoModel(readMap(data as Json));
    } catch (error) {
      if (!(error instanceof HttpError) && !signal.aborted) reportError(error, `race ${gameId}`);
      return emptyRaceInfo;
    }
  };
