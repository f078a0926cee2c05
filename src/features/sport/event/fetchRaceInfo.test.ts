import { expect, test, vi } from "vitest";
import { setAppHttpClient } from "@/core/http/appHttpClient";
import { HttpClient } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import type { HttpAnswer } from "@/core/http/HttpInterceptor";
import { takeErrors } from "~tests/reportedErrors";
import { fetchRaceInfoFrom } from "./fetchRaceInfo";

const nothing = { title: "", distanceText: "" };

test("a race that the feed doesn't know, or tells badly, is shown without it", async () => {
  const http = new HttpClient();
  const getJson = vi.spyOn(http, "getJson");
  setAppHttpClient(http);
  const fetchRaceInfo = fetchRaceInfoFrom("https://races.test");
  const { signal } = new AbortController();
  const answer = (data: unknown) => getJson.mockResolvedValueOnce({ data } as HttpAnswer);

  answer({ title: "Harbour Stakes", distanceText: "2m 4f", going: "soft" });
  const found = { title: "Harbour Stakes", distanceText: "2m 4f" };
  expect(await fetchRaceInfo(7, signal)).toEqual(found);
  expect(getJson).toHaveBeenCalledWith("https://races.test/rc/7.json", { signal });

  getJson.mockRejectedValueOnce(new HttpError("The server answered 404.", 404));
  expect(await fetchRaceInfo(8, signal)).toEqual(nothing);
  expect(takeErrors()).toEqual([]);

  answer({ title: ["Stakes"] });
  expect(await fetchRaceInfo(9, signal)).toEqual(nothing);
  expect(takeErrors()).toHaveLength(1);
});
