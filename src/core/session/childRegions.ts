import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";
import { readJsonPath } from "../parsing/readJsonPath";

/** `country` as two letters. */
export const buildGetChildRegionsRequest = (country: string): Command => ({
  command: "get_child_regions",
  params: { alpha2_code: country },
  rid: "GET_CHILD_REGIONS",
});

/** The regions of a country by their codes, which begin with that of the country: "DE-BY". */
export function readRegionNames(
  answer: CustomCorvexAnswer,
  country: string,
): ReadonlyMap<string, string> {
  const regions = readJsonPath(answer, ["details"], "list") ?? [];
  return new Map(
    regions
      .filter(isJsonObject)
      .map(({ Alpha2Code: code = "", Name: name = "" }) => [
        `${country.toUpperCase()}-${code}`,
        `${name}`,
      ]),
  );
}
