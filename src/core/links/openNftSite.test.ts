/*
 * Checks that the login token reaches the addresses of the two programmes' sites but not
 * analytics, the console or reported errors. One spy stands in for both analytics and the console,
 * so a single search covers them.
 */
import { afterEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { connectOutsideServices } from "@/core/platform/outsideServices";
import { setCurrentAuthToken } from "@/core/session/currentAuthToken";
import { takeErrors } from "~tests/reportedErrors";
import { openNftSite } from "./openNftSite";

afterEach(() => vi.restoreAllMocks());

test("the login goes to the programme's own site, and nowhere else, even if nothing opens", async () => {
  setSiteConfigJson({ partner: { id: 4, base_url: { android: "brand.test" } } });
  setCurrentAuthToken("marked&token");
  const elsewhere = vi.fn();
  connectOutsideServices({ analytics: { logEvent: elsewhere, setUser: elsewhere } });
  for (const level of ["log", "info", "warn", "error"] as const) {
    vi.spyOn(console, level).mockImplementation(elsewhere);
  }
  // The error's message contains the whole address, token included, so a report that passed it on
  // unchanged would fail the last check.
  const open = vi.spyOn(window, "open").mockImplementation((address) => {
    throw new Error(`Nothing opens ${address}`);
  });
  openNftSite("test");
  openNftSite("test", "merovane");
  await vi.advanceTimersByTimeAsync(0);
  expect(open.mock.calls.map(([address]) => address)).toEqual([
    "https://vimbo.brand.test/en/?token=marked%26token&partnerid=4",
    "https://merovane.brand.test/en/?token=marked%26token&partnerid=4",
  ]);
  expect(elsewhere).toHaveBeenCalledWith("bonuses_claim_nft_click", expect.anything());
  const told = [elsewhere.mock.calls, takeErrors().map(({ error }) => String(error))];
  // "marked" precedes the "&", so it reads the same whether the token is escaped or not.
  expect(JSON.stringify(told)).not.toContain("marked");
});
