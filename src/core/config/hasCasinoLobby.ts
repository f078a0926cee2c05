import { hasCasino } from "./hasCasino";
import { siteConfig } from "./siteConfig";

/** Whether there's anything to show on the casino's own page: slots or live games. */
export function hasCasinoLobby(): boolean {
  const { slots, liveCasino } = siteConfig().casino.pages;
  return hasCasino() && (slots || liveCasino);
}
