/*
 * Orders an image of a bet by an HTTP post and returns the address from the answer. The brand
 * decides who draws: its own site, or the image service, which also gets the keys and the look.
 * That one switch picks the address, the body and the place of the link in the answer, so the
 * three must change together. A refused or odd answer gives undefined, whereas errors thrown on
 * the way reach the caller.
 */
import type { DudRecord } from "@/core/bets/DudRecord";
import { toShareMap } from "@/core/bets/toShareMap";
import { betslipValues } from "@/core/brand/betslipValues";
import { buildSettings } from "@/core/config/buildSettings";
import { oddsFormatOptions } from "@/core/formats/oddsFormatOptions";
import { httpPostJsonLogged } from "@/core/http/httpPostJson";
import { isWebAddress } from "@/core/links/isWebAddress";
import { partnerUrl } from "@/core/links/partnerUrl";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import type { AppColors } from "@/core/theme/computeColors";
import { buildShareImageConfig, outcomeCodeOf } from "./buildShareImageConfig";
import { buildShareImageKeys } from "./buildShareImageKeys";

/** The player's theme colours and odds format, which the image uses, too. */
export interface ShareLook {
  readonly colors: AppColors;
  /** One of `oddsFormats`. */
  readonly oddsFormat: number;
}

/** Creates an image of the bet. Returns its URL; `undefined` if that fails. */
export async function shareDudLink(bet: DudRecord, look: ShareLook): Promise<string | undefined> {
  const isBySite = betslipValues.drawsSharedBetsOnSite;
  const order = isBySite ? toShareMap(bet) : describe(bet, look);
  const { status, data } = await httpPostJsonLogged(shareDudImageBaseUrl(), order);
  if (status !== 200 || !isJsonObject(data)) return undefined;
  // The image service's link is percent-decoded; a malformed encoding makes decodeURIComponent
  // throw, so the promise rejects.
  const link = isBySite
    ? withoutViewOptions(readJsonPath({ data }, ["msg", "url"], "text"))
    : decodeURIComponent(readJsonPath({ data }, ["link"], "text") ?? "");
  return isWebAddress(link) ? link : undefined;
}

function shareDudImageBaseUrl(): string {
  if (!betslipValues.drawsSharedBetsOnSite) {
    return `${buildSettings.shareImages.url}/image-creator/share-dud/`;
  }
  return partnerUrl("/papi/default/ModuleSbAccount/generateSharingImage", "www")?.href ?? "";
}

function describe(bet: DudRecord, { oddsFormat, colors }: ShareLook) {
  // Milliseconds are cut to whole seconds, because BigInt throws on a fraction when the keys are
  // computed.
  const keys = buildShareImageKeys(bet.id, outcomeCodeOf(bet), Math.floor(Date.now() / 1000));
  // An unknown odds format falls back to the first option.
  const format = oddsFormatOptions.find(({ code }) => code === oddsFormat) ?? oddsFormatOptions[0];
  return buildShareImageConfig(bet, keys, format.name, colors);
}

/** Removes parameters that only serve for taking the screenshot. */
function withoutViewOptions(address = ""): string {
  // new URL throws on an invalid address, hence the check first.
  if (!isWebAddress(address)) return "";
  const url = new URL(address);
  // Other parameters stay, such as lang=en.
  for (const name of ["forScreenshot", "scroll"]) url.searchParams.delete(name);
  return url.href;
}
