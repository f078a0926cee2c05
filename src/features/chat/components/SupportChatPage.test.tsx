/*
 * Renders the support chat in a fake web frame and plays the provider's part by calling the
 * frame's props by hand. `open` sets up a fresh chat for each test; from then on, messages, loads,
 * errors and links go in through `frame.props`, and time passes only when `pass` moves the faked
 * clock. The results are read from the scripts run in the frame, the pages it has started and the
 * controller's state.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { BrowsingDataController } from "@/features/auth/BrowsingDataController";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { watchWebFrame } from "~tests/watchWebFrame";
import { ChatWidgetController } from "../ChatWidgetController";
import { SupportTalk } from "./SupportTalk";

const say = (action: string) =>
  JSON.stringify({ content_type: "require_action", content: { action, data: {} } });

beforeEach(() => {
  const tidio = { enabled: true, base_url: "https://chat.test/", js_source_name: "1.js" };
  const partner = { base_url: { android: "brand.test" } };
  setSiteConfigJson({ partner, support: { tidio_chat: tidio } });
});

function open() {
  const frame = watchWebFrame();
  const chat = new ChatWidgetController(new FakePlayer());
  // `follow` never calls its listener, so no login or logout happens during a test.
  const player = { playerId: "", follow: () => () => undefined };
  const traces = new BrowsingDataController(player, new FakePhone().preferences, {} as never);
  chat.open("support");
  renderWith([chat, traces], <SupportTalk />);
  const pass = (time: number) => act(() => void vi.advanceTimersByTime(time));
  // The frame also runs a script that sets the colour scheme, so only scripts that open the chat
  // are counted.
  const opened = () => frame.run.mock.calls.filter(([code]) => code.includes("open()")).length;
  const greet = () => act(() => frame.props.onMessage?.("FabWebViewChannel", say("chatReady")));
  return { frame, chat, pass, opened, greet };
}

test("the company's window opens once its page is ready, and at each opening from then on", () => {
  const { chat, pass, opened, greet } = open();
  pass(500);
  expect(opened()).toBe(0);
  greet();
  // A repeated greeting must not open the window again.
  greet();
  pass(2000);
  expect(opened()).toBe(1);
  act(() => chat.close());
  act(() => chat.open("support"));
  // The opening script waits 100 ms. Closing after 50 cancels it, so the count is still 1 half a
  // second later.
  pass(50);
  act(() => chat.close());
  pass(500);
  expect(opened()).toBe(1);
  act(() => chat.open("support"));
  pass(500);
  expect(opened()).toBe(2);
});

test("a chat that doesn't answer says so after 15 seconds, or when its script is missing", () => {
  const { frame, pass, opened, greet } = open();
  pass(14_900);
  expect(screen.queryByText("CHAT.SILENT.TITLE")).toBeNull();
  // Passes the 15-second limit: 14,900 + 200 = 15,100 ms.
  pass(200);
  fireEvent.click(screen.getByText("LOADING.TRY_AGAIN"));
  expect(frame.started).toHaveLength(2);
  expect(screen.queryByText("CHAT.SILENT.TITLE")).toBeNull();
  const error = { isMainFrame: false, type: "part", description: "" };
  // Only an error at the script's own address silences the chat; a lost picture is ignored.
  act(() => frame.props.onError?.({ ...error, url: "https://chat.test/picture.png" }));
  expect(screen.queryByText("CHAT.SILENT.TITLE")).toBeNull();
  act(() => frame.props.onError?.({ ...error, url: "https://chat.test/1.js" }));
  screen.getByText("CHAT.SILENT.TITLE");
  // A late answer still opens the chat.
  greet();
  pass(2000);
  expect(screen.queryByText("CHAT.SILENT.TITLE")).toBeNull();
  expect(opened()).toBe(1);
});

test("a company that ends the talk while the player looks elsewhere leaves no empty panel", async () => {
  const { frame, chat, pass, opened, greet } = open();
  greet();
  pass(2000);
  // A promise runs its callback at once, so this placeholder is replaced before anything can call
  // it.
  let comeBack = () => {};
  const elsewhere = new Promise<void>((resolve) => {
    comeBack = resolve;
  });
  act(() => void chat.holdWhile(elsewhere));
  act(() => frame.props.onMessage?.("FabWebViewChannel", say("closeWindow")));
  await act(async () => comeBack());
  // The greeting opened the window once. The message came while the chat was hidden, so the window
  // was opened a second time instead of the panel being closed.
  expect([chat.showsTalk("support"), opened()]).toEqual([true, 2]);
});

test("a talk that has gone on to the company's own site begins anew on the way back, or once it's closed", () => {
  const { frame, chat } = open();
  const load = (address: string) => act(() => frame.props.onLoad?.(address, ""));
  const close = () => act(() => chat.close());
  const reopen = () => act(() => chat.open("support"));
  const steps = [
    () => load("http://localhost/"),
    close,
    reopen,
    () => load("https://chat.test/terms"),
    close,
    reopen,
    () => load("http://localhost/"),
    () => load("https://chat.test/terms"),
    () => load("http://localhost/"),
  ];
  // Notes the number of loaded pages after each step. Closing on the company's site loads the
  // second page at step 5, and going back from there loads the third at step 9; a plain close and
  // reopening load none.
  const pages = steps.map((take) => {
    take();
    return frame.started.length;
  });
  expect(pages).toEqual([1, 1, 1, 1, 2, 2, 2, 2, 3]);
});

test("whoever asks how to stop for good is led there, and finds the talk again", () => {
  const { frame, chat } = open();
  const { opened } = watchPages();
  // `true` stands for the main frame. Links in inner frames are left to the page.
  frame.props.onNavigate?.("http://localhost/?action=startSelfExclusion", true);
  expect(opened).toMatchObject([{ name: "PermanentExclusionInfoPage" }]);
  expect(chat.current).toBe("support");
});

test("on the help page around the talk, a link to support opens it again", () => {
  const { frame, chat, opened } = open();
  act(() => chat.setContent("When does my withdrawal arrive?", "Help"));
  frame.props.onNavigate?.("https://www.brand.test/#/?action=openLiveChat", true);
  // The chat hasn't greeted yet, so the one opening comes from the link alone.
  expect([opened(), chat.current]).toEqual([1, "support"]);
});

test.each([
  "http://localhost",
  "https://chat.test",
  "https://www.brand.test/en",
  "https://www.brand.test/#",
])("a game that is named on %s opens in the app", (site) => {
  const { frame, chat } = open();
  const { opened } = watchPages();
  // False keeps the frame from loading the address itself. Even on the provider's site, the search
  // for a game comes before the rule that lets its pages load.
  expect(frame.props.onNavigate?.(`${site}/redirect-to-game/7`, true)).toBe(false);
  expect(opened).toMatchObject([{ name: "GamePage", arguments: { gameId: 7 } }]);
  expect(chat.current).toBeUndefined();
});
