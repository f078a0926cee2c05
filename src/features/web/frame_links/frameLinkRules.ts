import { handleAppLink } from "@/core/links/handleAppLink";
import { playForMoney } from "@/core/links/openGameForMoney";
import { partnerUrl } from "@/core/links/partnerUrl";
import type { BalanceKind } from "@/core/navigation/pages";
import { requireLogin } from "@/core/navigation/requireLogin";
import type { FrameHost } from "./FrameHost";
import { openDepositFromFrame } from "./openDepositFromFrame";
import { partnerDomain } from "./partnerPlaces";
import type { UrlInterceptRule } from "./UrlInterceptRule";

// Rules for links on the partner's own pages for games and rewards.

export const depositRule = (balance: BalanceKind): UrlInterceptRule => ({
  url: "=deposit",
  act: (_address, frame) => openDepositFromFrame(frame, balance),
});

/** Links with a casino game's id start that game in the app. */
export const casinoGameRule = (): UrlInterceptRule => ({
  host: `games.${partnerDomain()}`,
  act: openGame,
});

function openGame(address: string, { place }: FrameHost) {
  const gameId = new URL(address).searchParams.get("gameId");
  if (!gameId) return;
  requireLogin(() => playForMoney(gameId, place, ""), place);
}

/** Links that contain this text open pages of the app. */
export const appRule = (url: string): UrlInterceptRule => ({
  url,
  act: (address) => handleAppLink(address),
});

/** Pages write this in place of a missing value. */
export const deadLinkRule: UrlInterceptRule = { url: "undefined" };

/** The partner's home page must not load in the frame of a game: the player is in the app already. */
export const homeRule = (): UrlInterceptRule => ({
  url: partnerUrl("/", "www")?.href ?? "",
  urlMatch: "equal",
});
