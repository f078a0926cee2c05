/*
 * Posts a request for the site's latest jackpot wins and parses the answer into entries. Failures
 * within the request or the parsing are logged and become an empty list, so a caller can't tell
 * them from a site without wins.
 */
import type { Decimal } from "decimal.js";
import { siteConfig } from "@/core/config/siteConfig";
import { log } from "@/core/diagnostics/log";
import { httpPostJsonLogged } from "@/core/http/httpPostJson";
import { partnerUrl } from "@/core/links/partnerUrl";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { lenientList } from "@/core/parsing/readLenient";
import { at, decimal, integer, list } from "@/core/parsing/schemas";

/** A jackpot that a player of this site has won. */
export interface JackpotHistoryEntry {
  readonly playerId: number;
  readonly amount: Decimal;
}

const readEntries = lenientList(
  list({ playerId: at("PlayerId", integer()), amount: at("Amount", decimal()) }),
);

/** Fetches the latest wins; an empty list if that fails. */
export async function fetchPlayerJackpotHistory(): Promise<readonly JackpotHistoryEntry[]> {
  // Without an address there's nothing to ask, and no request is sent.
  const page = partnerUrl("/api/Client/GetPlayerJackPotHistory", "jackpots");
  if (!page) return [];
  try {
    const { partner, jackpot } = siteConfig();
    const request = {
      PartnerId: partner.id,
      HasAll: true,
      Count: 20,
      Offset: 1,
      SourceId: 0,
      JackPotDefinitionId: jackpot.jackpotBar.id,
    };
    const headers = { "Content-Type": "application/json", Accept: "application/json" };
    // Awaited inside the try block, so that a rejected request ends in the catch below.
    const { data } = await httpPostJsonLogged(page.href, request, { headers });
    // An answer that isn't a JSON object counts as no wins and isn't logged here.
    return isJsonObject(data) ? readEntries(data.Result, "jackpot history") : [];
  } catch (error) {
    log("casino", `The latest jackpot wins didn't load: ${error}`);
    return [];
  }
}
