import { webPlaces } from "@/core/config/webPlaces";
import { depositSentinelUrl, switchToRealSentinelUrl } from "@/core/links/gameSentinels";
import { isSupportLink } from "@/core/links/isSupportLink";
import { openUrl } from "@/core/links/openUrl";
import { openPage } from "@/core/navigation/openPage";
import { openHelpPage, openPromotionDetailsPage } from "@/core/navigation/pageOpeners";
import { requireLogin } from "@/core/navigation/requireLogin";
import { answer, type FrameHost, refuse } from "./FrameHost";
import { isGameExit } from "./isGameExit";
import { openDepositFromFrame } from "./openDepositFromFrame";

/**
 * Handles the links by which games and other web pages ask the app for something, whatever site they run
 * on. Returns whether the link loads in the frame.
 */
export const handleGameFrameNavigation = (address: string, frame: FrameHost): boolean =>
  answer(findRequest(address, frame), frame);

function findRequest(address: string, frame: FrameHost): (() => void) | undefined {
  if (!URL.canParse(address)) return refuse;
  const { host, pathname } = new URL(address);
  const { place, playForReal } = frame;
  if (playForReal && host === new URL(switchToRealSentinelUrl).host) {
    return () => requireLogin(playForReal, place);
  }
  if (host === videoHost) return () => openUrl(findVideoPage(address));
  if (isSupportLink(address)) return openHelpPage;
  if (host === new URL(depositSentinelUrl).host || hasDepositMarker(address)) {
    return () => {
      openDepositFromFrame(frame, "casino");
      frame.goBack();
    };
  }
  if (isGameExit(address)) return frame.close;
  const [, promotionId] = /\/promotions\/slots\/(\d+)/.exec(pathname) ?? [];
  if (promotionId) return leaveFor(frame, () => openPromotionDetailsPage(Number(promotionId)));
  if (address.includes("account=rewards&page=rewards")) {
    return leaveFor(frame, () => openPage("NftRewardsPage", { place }));
  }
  return undefined;
}

const leaveFor = (frame: FrameHost, openNext: () => void) => () => {
  frame.close();
  openNext();
};

/** Games of different providers ask for a deposit in different ways. */
function hasDepositMarker(address: string): boolean {
  const { depositMarkerHost } = webPlaces;
  const markers = ["balance/deposit", "=deposit"];
  if (depositMarkerHost) markers.push(`${depositMarkerHost}/?game`);
  return markers.some((marker) => address.includes(marker));
}

const videoHost = "m.youtube.com";

/** Returns the web page of a `vnd.youtube:` address: the YouTube app may not be installed. */
function findVideoPage(address: string): string {
  const { protocol, pathname, searchParams } = new URL(address);
  if (protocol !== "vnd.youtube:") return address;
  const page = new URL(pathname, `https://${videoHost}`);
  for (const name of ["v", "feature"]) {
    const value = searchParams.get(name);
    if (value) page.searchParams.set(name, value);
  }
  return page.href;
}
