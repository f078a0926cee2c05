/*
 * Drives the messenger through a watched frame, fake timers and a fake player. The tests follow
 * its life: no frame without a player and a token, the introduction once the page asks, requests
 * obeyed only while it's uncovered, and a retry when it stays silent. `open` builds the
 * controllers but leaves rendering to the test, which can first set up the session or watch pages.
 */
import { act, screen } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { webPlaces } from "@/core/config/webPlaces";
import { setCurrentJwe } from "@/core/session/currentJwe";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { BrowsingDataController } from "@/features/auth/BrowsingDataController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { sessionOf } from "~tests/sessionOf";
import { tryAsHostilePage } from "~tests/tryAsHostilePage";
import { watchPages } from "~tests/watchPages";
import { watchWebFrame } from "~tests/watchWebFrame";
import { ChatWidgetController } from "../../ChatWidgetController";
import { MessengerFrame } from "./MessengerFrame";

const site = "https://social.test";

beforeEach(() => {
  vi.spyOn(webPlaces, "socialUrl", "get").mockReturnValue(`${site}/`);
});

function open(chatId: string) {
  const frame = watchWebFrame();
  const player = new FakePlayer();
  const chat = new ChatWidgetController(player);
  const backend = new FakeBackend();
  const betslip = openBetslip(backend);
  const nobody = { playerId: "", follow: () => () => undefined };
  const traces = new BrowsingDataController(nobody, new FakePhone().preferences, {} as never);
  const controllers = [sessionOf(player), chat, betslip, traces];
  const renderFrame = () => renderWith(controllers, <MessengerFrame wish={{ chatId }} />);
  // Moves the fake clock on by half a second, after which the tests expect the frame to have
  // started.
  const pass = () => act(() => void vi.advanceTimersByTime(500));
  const say = (type: string, data: object = {}) =>
    act(() => frame.props.onMessage?.("social-iframe-", JSON.stringify({ type, data })));
  return { frame, player, chat, backend, betslip, renderFrame, pass, say };
}

test("the messenger gets the player's token when it asks, and no other site does", () => {
  // Quotes and brackets that would break out of a script string. They have to arrive unchanged as
  // the `chatId` of the posted data.
  const contact = `'});alert("x`;
  const { frame, player, betslip, renderFrame, pass, say } = open(contact);
  const { unmount } = renderFrame();
  pass();
  expect(frame.started).toEqual([]);
  unmount();

  setCurrentUserId("5");
  setCurrentJwe("secret");
  renderFrame();
  pass();
  // Neither message may trigger the introduction: the first has another type, and the second has
  // the right type but comes over another channel.
  say("social-iframe-sharebet");
  frame.props.onMessage?.("other", '{"type":"social-iframe-initiated"}');
  expect(frame.post).not.toHaveBeenCalled();
  say("social-iframe-initiated");
  const data = expect.objectContaining({ authToken: "secret", userId: 5, chatId: contact });
  expect(frame.post).toHaveBeenCalledWith(expect.objectContaining({ data }), site);

  // As after a reconnect. What the player was typing is still there.
  setCurrentJwe("another");
  // The new token leaves both the player and the wish as they were. The messenger's key is made of
  // these two, so the frame isn't started again.
  act(() => player.change({}));
  pass();
  expect(frame.started).toHaveLength(1);
  betslip.dispose();
});

test("a bet that somebody shows opens, and a chat that's asked for, while the player looks", () => {
  setCurrentUserId("5");
  setCurrentJwe("secret");
  const { chat, backend, betslip, renderFrame, pass, say } = open("7");
  const { opened } = watchPages();
  renderFrame();
  pass();
  // Sends both requests and reports how many bets were looked up and which pages opened.
  // `splice(0)` empties the list, so the next call reports only its own pages.
  const ask = () => {
    say("social-iframe-sharebet", { id: 70 });
    say("social-iframe-redirect", { name: "messenger", frameData: { chatId: "8" } });
    const asked = backend.takeSent().filter(({ command }) => command === "check_dud_status");
    return [asked.length, opened.splice(0).map(({ name }) => name)];
  };
  expect(ask()).toEqual([1, ["MessengerPage"]]);
  // The menu covers the page, so the same two requests now have no effect.
  act(() => chat.openMenu());
  expect(ask()).toEqual([0, []]);
  betslip.dispose();
});

test("a messenger that says nothing is no empty panel: the player can try again", () => {
  setCurrentUserId("5");
  const { frame, player, betslip, renderFrame, pass, say } = open("7");
  renderFrame();
  // Fifteen seconds without an introduction are enough for the retry button to appear.
  const wait = () => act(() => void vi.advanceTimersByTime(15_000));
  const retry = () => act(() => screen.getByText("LOADING.TRY_AGAIN").click());
  // Without an auth token, the messenger can't load: a retry requests one.
  wait();
  retry();
  // No frame has started, as there's no token to introduce the player with; the retry asked the
  // session for one instead.
  expect([frame.started, player.jweRenewals]).toEqual([[], 1]);
  setCurrentJwe("secret");
  act(() => player.change({}));
  pass();
  wait();
  retry();
  pass();
  // The first frame started when the token came, the second on the retry, which gives the page a
  // new key.
  expect(frame.started).toHaveLength(2);
  // Once the page has announced itself, it counts as ready, and another 15 seconds of silence
  // don't bring the cover back.
  say("social-iframe-initiated");
  wait();
  expect(screen.queryByText("CHAT.SILENT.TITLE")).toBeNull();
  betslip.dispose();
});

test("of 40 hostile tries, none succeeds", () => {
  setCurrentUserId("5");
  setCurrentJwe("secret");
  const { frame, betslip, renderFrame, pass } = open("7");
  renderFrame();
  pass();
  // The player and the token are set before rendering because without them there's no frame to try
  // anything on. The helper returns the tries that succeeded.
  expect(tryAsHostilePage(frame, site, vi.fn())).toEqual([]);
  betslip.dispose();
});
