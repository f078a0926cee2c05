import type { ComponentProps } from "react";
import { casinoValues } from "@/core/brand/casinoValues";
import { exitSentinelUrl } from "@/core/links/gameSentinels";
import { openPage } from "@/core/navigation/openPage";
import { WebPageContent } from "@/ui_kit/states/WebPageContent";
import type { FramePolicy } from "../frame_links/FrameHost";
import { handleGameFrameNavigation } from "../frame_links/handleGameFrameNavigation";
import { useFrameHost } from "./useFrameHost";
import { useMoneyOnReturn } from "./useMoneyOnReturn";

type PageProps = ComponentProps<typeof WebPageContent>;

interface Props extends Pick<PageProps, "skeleton" | "error" | "onRetry" | "onStatus" | "onError"> {
  /** The launch address, with the player's token in a game for real money. */
  readonly url: string;
  /** Which page it is, for the statistics: "predictor". */
  readonly place: string;
  /** Closes the page of the app in which it stands, when the game asks for it. */
  readonly close: () => void;
  /** A player who is logged in wants real money in place of play money. */
  readonly playForReal?: () => void;
  /** What its links mean, where that isn't what they mean in every game. */
  readonly policy?: FramePolicy;
  /** It's played without money. */
  readonly isForFun?: boolean;
}

/** Games of some makers have no address for their end, only this for whoever reads along. */
const exitWords = ["DefaultGmApi.goToLobby", `exiturl ${exitSentinelUrl.replace("https:", "")}`];

/** Tells of the wish for the rewards, which a game posts to itself. Its alerts would look like the app's. */
const earlyScript = `
window.alert = () => {};
addEventListener("message", ({ data }) => {
  if (data?.action === "openBP") callApp("openBP");
});`;

/** Browsers need these layers; in the app, nobody has to swipe a bar away or install anything. */
const writeScript = () => `
const style = document.createElement("style");
style.textContent = "${casinoValues.hidesGameHeader ? ".m-header, " : ""}.swipe-layer, .install-app { display: none !important; }";
document.head.append(style);`;

/**
 * A game of another company. It runs on hosts that nobody knows beforehand, often in a frame within,
 * and may ask from there for a deposit, its end, real money in place of play money, and the rewards.
 * So no script here may hold a secret: the token stands in the launch address alone.
 */
export function GameFrame(props: Props) {
  const { url, place, close, playForReal, isForFun = false, ...others } = props;
  const { policy = handleGameFrameNavigation, ...rest } = others;
  const { ref, frame: asking } = useFrameHost(place, close, playForReal);
  const frame = useMoneyOnReturn(asking, isForFun);
  const openRewards = () => {
    close();
    openPage("NftRewardsPage", { place: "casino_frame" });
  };
  return (
    <WebPageContent
      ref={ref}
      page={{ url }}
      trustsEveryone
      isTransparent
      earlyScript={earlyScript}
      script={writeScript()}
      onNavigate={(link) => policy(link, frame)}
      // It gets none, but may ask there for the same.
      onOpenWindow={(link) => policy(link, frame)}
      onMessage={(name) => name === "openBP" && frame.runIfVisible(openRewards)}
      onConsole={(_level, text) => exitWords.includes(text) && frame.runIfVisible(close)}
      {...rest}
    />
  );
}
