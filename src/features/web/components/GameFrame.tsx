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
  /** The launch URL. In a game for real money, it contains the player's auth token. */
  readonly url: string;
  /** The page's name in analytics, such as "predictor". */
  readonly place: string;
  /** Closes the app's page around the game, when the game asks for it. */
  readonly close: () => void;
  /** For logged-in players who want to switch from play money to real money. */
  readonly playForReal?: () => void;
  /** Handles the game's links. Default: `handleGameFrameNavigation`. */
  readonly policy?: FramePolicy;
  /** See `useMoneyOnReturn`. Not for poker: players could lose a hand. */
  readonly reloadsAfterPayment?: boolean;
}

/** The games of some providers only write this to the console when they end. */
const exitWords = ["DefaultGmApi.goToLobby", `exiturl ${exitSentinelUrl.replace("https:", "")}`];

/**
 * When a game asks for the rewards page, it posts a message to its own window: this passes it on to the
 * app. Also blocks the game's alerts, which would look like the app's.
 */
const earlyScript = `
window.alert = () => {};
addEventListener("message", ({ data }) => {
  if (data?.action === "openBP") callApp("openBP");
});`;

/**
 * Hides layers that are meant for browsers: in the app, players needn't swipe a bar away or install
 * anything.
 */
const writeScript = () => `
const style = document.createElement("style");
style.textContent = "${casinoValues.hidesGameHeader ? ".m-header, " : ""}.swipe-layer, .install-app { display: none !important; }";
document.head.append(style);`;

/**
 * A third-party game. It runs on hosts that aren't known beforehand, often in an inner frame, from which
 * it may ask the app for a deposit, to be closed, to switch from play money to real money, or for the
 * rewards page. So no script here may contain a secret: the player's auth token is only in the launch
 * URL.
 */
export function GameFrame(props: Props) {
  const { url, place, close, playForReal, reloadsAfterPayment = false, ...others } = props;
  const { policy = handleGameFrameNavigation, ...rest } = others;
  const { ref, frame: host } = useFrameHost(place, close, playForReal);
  const frame = useMoneyOnReturn(host, reloadsAfterPayment);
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
      // Games never get a new window, but a link that asks for one is handled like any other.
      onOpenWindow={(link) => policy(link, frame)}
      onMessage={(name) => name === "openBP" && frame.runIfVisible(openRewards)}
      onConsole={(_level, text) => exitWords.includes(text) && frame.runIfVisible(close)}
      {...rest}
    />
  );
}
