import { webPlaces } from "@/core/config/webPlaces";
import { openPromotionLink } from "@/core/content/openPromotionLink";
import { openPage } from "@/core/navigation/openPage";
import { openHelpPage } from "@/core/navigation/pageOpeners";
import { answer, type FrameHost, refuse } from "./FrameHost";
import { isPartnerHome } from "./partnerPlaces";

/**
 * Handles the links by which the poker tables ask the app for something. Returns whether the link loads
 * in the frame.
 */
export const handlePokerFrameNavigation = (address: string, frame: FrameHost): boolean =>
  answer(findRequest(address), frame);

function findRequest(address: string): (() => void) | undefined {
  const text = address.toUpperCase();
  if (!URL.canParse(address)) return refuse;
  // The table isn't reloaded afterwards: its player may be in the middle of a hand.
  if (text.includes("=DEPOSIT")) return () => openPage("DepositPage", { balance: "sport" });
  if (text.includes("=OPENLIVECHAT")) return openHelpPage;
  if (text.includes("UNDEFINED") || isPartnerHome(address)) return refuse;
  if (webPlaces.siteRoots.includes(address)) return refuse;
  const { pathname } = new URL(address);
  if (/\/promotions\//i.test(pathname)) return () => openPromotionLink(address);
  return undefined;
}
