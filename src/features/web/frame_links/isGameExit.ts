import { webPlaces } from "@/core/config/webPlaces";
import { exitSentinelUrl } from "@/core/links/gameSentinels";
import { partnerUrl } from "@/core/links/partnerUrl";
import { isPartnerHome, partnerDomain } from "./partnerPlaces";

/** Whether a link to this address means that the game has ended. */
export function isGameExit(address: string): boolean {
  const { gameProviderHomeUrl, brandHashRootUrl } = webPlaces;
  return (
    new URL(address).host === new URL(exitSentinelUrl).host ||
    address === gameProviderHomeUrl ||
    (brandHashRootUrl !== "" && address.includes(brandHashRootUrl)) ||
    address.includes("virtual-sports/ext/game/") ||
    isPartnerHome(address) ||
    address === partnerUrl("/undefined", "games")?.href ||
    gameExitUrls().includes(address.toUpperCase())
  );
}

/** The addresses with which the partner's own games end, in upper case. */
function gameExitUrls(): readonly string[] {
  const { host } = new URL(exitSentinelUrl);
  const home = `${partnerUrl("/gotohome", "games")?.href}?id`;
  return [
    `http://games.${partnerDomain()}:8002/gotohome`,
    `${home}=${host}`,
    `${home}=${host}/`,
    `http://games.${partnerDomain()}/gotohome?id`,
    home,
  ].map((address) => address.toUpperCase());
}
