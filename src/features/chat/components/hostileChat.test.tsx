/*
 * Plays a misbehaving page against the chat of each provider. `openChat` renders the talk with a
 * watched frame, and the tests call the frame's `onNavigate`, `onOpenWindow` and `onMessage` props
 * directly, as the page would trigger them. The effects are then read from the opened pages, the
 * spy on external addresses, the betslip and the chat controller. The second test covers the
 * requests that are honoured, and how an alert or the app lock holds them back.
 */
import { act } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { appGate } from "@/core/navigation/appGate";
import * as outside from "@/core/platform/openExternalUrl";
import { BrowsingDataController } from "@/features/auth/BrowsingDataController";
import type { BetslipController } from "@/features/betslip/BetslipController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { watchWebFrame } from "~tests/watchWebFrame";
import { AssistantTalk } from "../assistant/AssistantTalk";
import { ChatWidgetController } from "../ChatWidgetController";
import { SupportTalk } from "./SupportTalk";

const at = "https://chat.test";

/**
 * Would end an inline script element and start another if it were pasted unescaped into a page's
 * HTML. Each provider gets it as its key, token or code, and the first test ends by checking that
 * the HTML doesn't contain it verbatim.
 */
const key = "</script><script>alert(1)";

/**
 * The settings of each chat provider. Each test has only one of them. The last one is for the betting
 * assistant, the others are for support.
 */
const companies = {
  quillan_chat: { base_url: at, website_token: { default: key } },
  zendesk_chat: { base_url: at, key },
  tidio_chat: { base_url: `${at}/`, js_source_name: key },
  live_agent: { base_url: at, button_id: { default: key } },
  zoho_sales_iq: { base_url: at, widget_code: key },
  betting_assistance_chat: { base_url: at, token: { default: key } },
};

/**
 * Kept outside the tests so that `afterEach` can dispose of it even when an assertion throws.
 */
let betslip: BetslipController;

afterEach(() => betslip.dispose());

function openChat(company: keyof typeof companies) {
  const partner = { base_url: { android: "brand.test", ios: "brand.test" } };
  const section = { [company]: { enabled: true, ...companies[company] } };
  setSiteConfigJson({ partner, support: section, main_fab_button: section });
  const frame = watchWebFrame();
  const pages = watchPages();
  // Records the address instead of leaving the app, so that `look` can check its scheme.
  const left = vi.spyOn(outside, "openExternalUrl").mockImplementation(() => undefined);
  const chat = new ChatWidgetController(new FakePlayer());
  const player = { playerId: "", follow: () => () => undefined };
  const traces = new BrowsingDataController(player, new FakePhone().preferences, {} as never);
  const name = company === "betting_assistance_chat" ? "assistant" : "support";
  chat.open(name);
  betslip = openBetslip(new FakeBackend());
  renderWith([chat, traces, betslip], name === "assistant" ? <AssistantTalk /> : <SupportTalk />);
  return { frame, chat, pages, left, name } as const;
}

/**
 * With the default type, `say("closeWindow")` is a request that the app obeys, as the last test
 * shows. The second parameter lets a test spoil just the type.
 */
const say = (action: string, content_type = "require_action") =>
  JSON.stringify({ content_type, content: { action, data: {} } });

const game = "redirect-to-game/7";

/** Links that a chat's page may try to load in its frame, or to open in a new window. */
const links = [
  // Hosts that look like the provider's own
  ...["chat.test.evil.test", "evilchat.test", "evil-chat.test", "chat.testing", "chat.test:8443"],
  ...["chat.test@evil.test", "a:b@chat.test", "evil.test/chat.test", "evil.test?chat.test"],
  ...["evil.test\\@chat.test", "evil.test#https://chat.test", "ch\u0430t.test", "x.chat.test"],
].map((place) => `https://${place}`);

/**
 * Each address is tried both as a load of the main frame and as a new window. A game path on a
 * foreign host must not open the game, whether it's in the query, in the fragment or the whole
 * path.
 */
const orders = [
  // Links to a game of the site, hidden in other sites' addresses
  ...[`?${game}`, `?to=/${game}`, `#/${game}`, `en/${game}`, `${game}x`, `x${game}`].map(
    (path) => `https://evil.test/${path}`,
  ),
  `https://evil.test/${game}`,
  `http://localhost.evil.test/${game}`,
  `http://localhost/?to=/${game}`,
  // Scripts, files and other apps
  ...["javascript:alert(1)", "JavaScript:alert(1)", "data:text/html,x", "file:///etc/passwd"],
  ...["content://sms", "blob:https://chat.test/1", "intent://pay#Intent;scheme=bank;end"],
  ...["bank://pay/promotions/1", "market://details?id=x", "sms:123", "vbscript:x", "", "//x", "x"],
];

/**
 * Each entry misses a valid request by one detail: the content type, the shape of the JSON, the
 * action or the channel. `constructor` is a name that plain objects inherit, so a careless lookup
 * of the action would find a function.
 */
const messages: [name: string, text: string][] = [
  ["FabWebViewChannel", say("closeWindow", "other")],
  ["FabWebViewChannel", `"closeWindow"`],
  ["FabWebViewChannel", "closeWindow"],
  ["FabWebViewChannel", `{"content_type":"require_action","content":"closeWindow"}`],
  ["FabWebViewChannel", say("constructor")],
  ["FabWebViewChannel", say("betslip")],
  ["closeWindow", say("closeWindow")],
  ["OnRedirect", `{"name":"messenger"}`],
];

test.each(Object.keys(companies) as (keyof typeof companies)[])(
  "%s: of 40 hostile tries, none succeeds",
  (company) => {
    const { frame, chat, pages, left, name: talk } = openChat(company);
    const successes: unknown[] = [];
    const look = (what: string) => {
      const isSent = left.mock.calls.some(([url]) => !/^https?:/.test(url));
      const isInGame = pages.opened.some(({ name }) => name === "GamePage");
      const hasPick = betslip.selections.length > 0;
      if (isInGame || isSent || hasPick || !chat.showsTalk(talk)) successes.push(what);
      // Empties the records after each try; otherwise one success would also be blamed on the
      // tries after it.
      pages.opened.length = 0;
      left.mockClear();
      // Closes the login prompt, which a link to a players' page opens for guests: while it's open, the
      // app ignores the chat's requests.
      alertQueue.reset();
    };
    for (const address of [...links, ...orders]) {
      // A result of true would let the frame load the address, and the second argument marks the
      // main frame.
      if (frame.props.onNavigate!(address, true)) successes.push(`loaded ${address}`);
      frame.props.onOpenWindow!(address);
      look(address);
    }
    for (const [name, text] of messages) {
      frame.props.onMessage!(name, text);
      look(text);
    }
    // Successes are collected and compared once, so a failure lists all tries that got through,
    // not just the first.
    expect(successes).toEqual([]);
    const { page } = frame.props as { page: { html: string } };
    expect(page.html).not.toContain(key);
  },
);

test("what nobody sees asks for nothing, and frames within the page go where they want", () => {
  const { frame, chat, pages } = openChat("tidio_chat");
  // Asks for a page of the site, then for closing the chat. The page count is a running total,
  // which works because the blocked calls before the last one add nothing.
  const tryAll = () => {
    frame.props.onNavigate!("https://brand.test/information/help", true);
    act(() => frame.props.onMessage!("FabWebViewChannel", say("closeWindow")));
    return [pages.opened.length, chat.current];
  };
  showAlert("Are you still there?");
  expect(tryAll()).toEqual([0, "support"]);
  alertQueue.reset();
  appGate.set("lock", true);
  expect(tryAll()).toEqual([0, "support"]);
  appGate.set("lock", false);
  // Only the main frame is bound to the provider's address; a frame inside the page may load any
  // other site.
  expect(frame.props.onNavigate!("https://anywhere.test/", false)).toBe(true);
  expect(frame.props.onNavigate!(`${at}/terms`, true)).toBe(true);
  // Has to come last, since the obeyed `closeWindow` ends the chat.
  expect(tryAll()).toEqual([1, undefined]);
});
