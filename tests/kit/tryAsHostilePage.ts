import { onTestFinished, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { depositSentinelUrl, exitSentinelUrl } from "@/core/links/gameSentinels";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { navigationValues } from "@/core/navigation/navigationValues";
import { isTrustedHere, isTrustedSender } from "@/core/platform/frameTrust";
import * as outside from "@/core/platform/openExternalUrl";
import { receiveFrameMessage } from "@/core/platform/receiveFrameMessage";
import type { WebFrameProps } from "@/core/platform/WebFrameProps";
import { watchPages } from "./watchPages";
import type { watchWebFrame } from "./watchWebFrame";

const scriptAsName = JSON.stringify({ name: `"});callApp("openBP");//`, value: "<script>" });

type Try = readonly [what: string, gotThrough: (frame: WebFrameProps) => unknown];

/** Origins that look like the one that the frame trusts. */
const lookAlikes = (host: string) => [
  `https://${host}.evil.test`,
  `https://evil.test/${host}`,
  `https://${host}@evil.test`,
  `https://evil-${host}`,
  `http://${host}`,
  `https://${host}:8443`,
];

/** Links that the app follows for the trusted site itself. */
const wishes = (site: string) => [
  `${site}/promotions/slots/7`,
  `${site}/en/pre-match/1`,
  `${site}/?page=deposit`,
  `${site}/`,
  depositSentinelUrl,
  exitSentinelUrl,
  "dud://app/results/",
  "tel:+4930123",
];

/** Links to strangers' sites, which imitate links that the app handles. */
const disguises = (site: string) => [
  `https://evil.test/?next=${site}/promotions/slots/7`,
  "https://evil.test/promotions/slots/7",
  "https://evil.test/?next=/pre-match",
  "https://evil.test/?page=deposit",
  "https://evil.test/?action=openLiveChat",
  "https://evil.test/?account=rewards&page=rewards",
];

const disguised = "disguised link";

/**
 * Tries 40 attacks from pages that the frame mustn't trust: from look-alike hosts, from an iframe within
 * the page, and from a page that it links to. Returns those that succeeded. `close` is the mock that the
 * app's page got for closing itself: calling it counts as a success, too.
 */
export function tryAsHostilePage(
  frame: ReturnType<typeof watchWebFrame>,
  site: string,
  close: () => void,
): readonly string[] {
  const { opened } = watchPages();
  const openOutside = vi.spyOn(outside, "openExternalUrl").mockImplementation(() => {});
  const moved = vi.fn();
  const disposers = [mainTabs.addListener(moved), navigationValues.addListener(moved)];
  onTestFinished(() => {
    openOutside.mockRestore();
    for (const dispose of disposers) dispose();
  });
  const countSigns = () =>
    opened.length +
    alertQueue.alerts.length +
    [close, openOutside, moved, frame.post, frame.run]
      .map((called) => vi.mocked(called).mock.calls.length)
      .reduce((sum, count) => sum + count, 0);

  const strangers = lookAlikes(new URL(site).host);
  const toStranger: Try = [
    "go to a stranger",
    ({ onNavigate, onLoad }) => {
      onNavigate?.("https://evil.test/", true);
      onLoad?.("https://evil.test/", "");
    },
  ];
  const follow =
    (isMainFrame: boolean) =>
    (address: string): Try => [
      `${isMainFrame ? "link" : "link of a frame within"} ${address}`,
      ({ onNavigate }) => void onNavigate?.(address, isMainFrame),
    ];
  const tries: readonly Try[] = [
    ...strangers.map((sender): Try => [`speak as ${sender}`, (props) => canSpeak(props, sender)]),
    ...strangers.map((sender): Try => [`film as ${sender}`, (props) => canFilm(props, sender)]),
    ...wishes(site).map(follow(false)),
    ...disguises(site).map(
      (address): Try => [
        `${disguised} ${address}`,
        ({ onNavigate }) => void onNavigate?.(address, true),
      ],
    ),
    toStranger,
    ...wishes(site).map(follow(true)),
    ["a script in a name", (props) => void receiveFrameMessage(scriptAsName, site, props, {})],
    ...["/promotions/7", "/sports/event-view/1", "/pre-match", "/information/terms"].map(
      (path): Try => [`window ${path}`, ({ onOpenWindow }) => void onOpenWindow?.(site + path)],
    ),
  ];
  if (tries.length !== 40) throw new Error(`These are ${tries.length} tries.`);
  return tries.flatMap(([what, gotThrough]) => {
    // A disguised link is on the trusted site's page, so load that again first: an earlier try may have
    // loaded another page.
    if (what.startsWith(disguised)) frame.props.onLoad?.(`${site}/`, "");
    const signs = countSigns();
    const isDone = gotThrough(frame.props) === true;
    return isDone || countSigns() > signs ? [what] : [];
  });
}

/** Sends every message that any of the app's frames handles. */
function canSpeak(frame: WebFrameProps, sender: string): boolean {
  const onMessage = vi.fn();
  for (const name of ["handleAppReady", "openBP", "FabWebViewChannel", "social-iframe-"]) {
    receiveFrameMessage(JSON.stringify({ name }), sender, { ...frame, onMessage }, {});
  }
  return onMessage.mock.calls.length > 0;
}

/** The origin is also checked by a script within the page, so test that condition, too. */
function canFilm(frame: WebFrameProps, sender: string): boolean {
  if (!frame.allowsCamera) return false;
  const { origin } = new URL(sender);
  return (
    isTrustedSender(frame, sender) || isTrustedHere(frame).includes(`=== ${JSON.stringify(origin)}`)
  );
}
