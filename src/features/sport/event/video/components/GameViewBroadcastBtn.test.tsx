/*
 * Runs the watch button and the small player together over one `PartnerStreamsController`, so a
 * tap can be followed from the backend's offer to the playing video or the alert. The helpers keep
 * the order that the button needs: start the subscription, offer a stream, answer the first link
 * request so that the button appears, tap, then answer the second request. Outcomes are read from
 * the close button, which stands for a playing video, and from the alert queue.
 */
import { act, cleanup, fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { dragFinger } from "~tests/dragFinger";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { mockLayout } from "~tests/mockLayout";
import { renderWith } from "~tests/renderWith";
import { watchWebFrame } from "~tests/watchWebFrame";
import { PartnerStreamsController } from "../PartnerStreamsController";
import { VideoStreamController } from "../VideoStreamController";
import { BroadcastWidget } from "./BroadcastWidget";
import { GameViewBroadcastBtn } from "./GameViewBroadcastBtn";

const url = "https://tv.test/1";
let backend: FakeBackend;
let streams: PartnerStreamsController;
let show: (isRace: boolean) => void;

beforeEach(() => {
  mockLayout();
  window.dispatchEvent(new Event("resize"));
  backend = new FakeBackend();
  streams = new PartnerStreamsController(backend);
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(backend, preferences, secureStore);
  // The balance only counts once the profile is loaded. Without this, a logged-in player with no
  // balance would get the stream instead of the deposit alert.
  vi.spyOn(session, "isProfileLoaded", "get").mockReturnValue(true);
  watchWebFrame();
  show = (isRace) =>
    renderWith(
      [session, streams, new VideoStreamController(backend)],
      <>
        <GameViewBroadcastBtn gameId={7} isRace={isRace} />
        <BroadcastWidget />
      </>,
    );
  show(false);
});

afterEach(() => streams.dispose());

/**
 * Answers the newest request, so it has to be called before anything else is sent.
 */
const answerLink = () => backend.answer(backend.sent.at(-1)?.rid ?? "", { data: url });

const offer = (
  terms: { is_guest?: boolean; allow_zero_balance?: boolean },
  channels: JsonObject[] = [],
) =>
  act(() => {
    // The newest `get`, because a reconnect makes the subscription ask again, and that request
    // needs the answer.
    const { rid = "" } = backend.sent.findLast(({ command }) => command === "get") ?? {};
    const data = { stream_configs: { 7: [{ provider_id: 1, video_id: "v", ...terms }] }, channels };
    backend.answer(rid, { subid: "1", data });
  });

/** Offers the game's stream under these conditions, and taps the button. */
function askToWatch(...offered: Parameters<typeof offer>) {
  // The offer makes the button request a link, and it stays hidden until the first answer brings
  // one. Only then is there something to tap.
  act(() => streams.start());
  offer(...offered);
  act(answerLink);
  fireEvent.click(screen.getByRole("button", { name: "BROADCAST.WATCH" }));
}

function watch(...offered: Parameters<typeof offer>) {
  askToWatch(...offered);
  // An accepted tap requests a fresh link, which is answered here. After an alert, no such request
  // was sent.
  if (alertQueue.alerts.length === 0) act(answerLink);
}

const player = () => screen.queryByRole("button", { name: "BROADCAST.CLOSE" });

// Login and balance are separate conditions: a stream open to guests still needs a deposit if it
// doesn't allow a zero balance.
test.each([
  ["", { is_guest: true, allow_zero_balance: true }, "plays"],
  ["", { allow_zero_balance: true }, "BROADCAST.ERRORS.LOGIN_BUTTON"],
  ["5", { allow_zero_balance: true }, "plays"],
  // The player has no balance.
  ["5", { is_guest: true }, "BROADCAST.ERRORS.DEPOSIT_BUTTON"],
])("player %j, on the terms %j: %s", (userId, terms, outcome) => {
  setCurrentUserId(userId);
  watch(terms);
  const [alert] = alertQueue.alerts;
  expect(player() ? "plays" : alert?.actions[0]?.label).toBe(outcome);
});

// A race's first channel takes precedence over the game's own stream. The guest flag belongs to
// that stream, so it doesn't open the channel to guests; without a channel, it counts again.
test.each([
  [[{ provider_id: 7, channel: "RACE" }], "RACE", "BROADCAST.ERRORS.LOGIN_BUTTON"],
  [[], "v", "plays"],
])("a guest at a race with the channels %j watches %s: %s", (channels, videoId, outcome) => {
  // `beforeEach` has already rendered the button for an ordinary game, so that one is removed
  // first.
  cleanup();
  show(true);
  watch({ is_guest: true, allow_zero_balance: true }, channels);
  expect(backend.sent.at(-1)?.params?.video_id).toBe(videoId);
  expect(player() ? "plays" : alertQueue.alerts[0]?.actions[0]?.label).toBe(outcome);
});

test("a stream that changes after the tap plays all the same, and one that ends says so", () => {
  const terms = { is_guest: true, allow_zero_balance: true };
  askToWatch(terms);
  // The new video id makes the button load again while the tap is waiting. `renew` keeps the
  // callback by default, so the answer to the new request completes the old tap.
  act(() => backend.push("1", { stream_configs: { 7: [{ video_id: "w", ...terms }] } }));
  act(answerLink);
  expect(player()).not.toBeNull();

  // The button is hidden while its game is playing, so the stream is stopped to get it back.
  act(() => streams.clearSelectionAndNotify());
  fireEvent.click(screen.getByRole("button", { name: "BROADCAST.WATCH" }));
  // Without a stream there is nothing to request, so the waiting callback runs at once, with an
  // error.
  act(() => backend.push("1", { stream_configs: { 7: null } }));
  expect(alertQueue.alerts.map(({ title }) => title)).toEqual(["BROADCAST.ERRORS.NO_STREAM"]);
});

// The deposit alert ends this tap, so nothing plays and the button isn't hidden for that reason.
// The new link request is left unanswered: the button stays because the same stream values keep
// the former link.
test("after a reconnect the button stays in place, though its link is loaded again", () => {
  const terms = { is_guest: true };
  askToWatch(terms);
  act(() => backend.reconnect());
  offer(terms);
  expect(screen.getByRole("button", { name: "BROADCAST.WATCH" })).toBeTruthy();
});

test("the small player can be dragged to the screen's edges, and no further", () => {
  watch({ is_guest: true, allow_zero_balance: true });
  const drag = (way: { aside: number; down: number }) => {
    dragFinger(screen.getByRole("button", { name: "BROADCAST.BACK_TO_GAME" }), way);
    act(() => void vi.advanceTimersByTime(1000));
    return screen.getByTestId("BroadcastWidget").getAttribute("style");
  };
  // Both distances are limited to 0, and the bars below add 112 to the bottom.
  const corner = drag({ aside: 2000, down: 2000 });
  expect(corner).toBe("right: 0px; bottom: 112px;");
  // This fails if a drag starts from the unlimited offset: -1992 + 50 would still be limited to 0,
  // and the video would stay in the corner.
  expect(drag({ aside: -50, down: -50 })).not.toEqual(corner);
  expect(drag({ aside: 2000, down: 2000 })).toEqual(corner);
});

test("what is only for players ends with the logout", () => {
  setCurrentUserId("5");
  watch({ allow_zero_balance: true });
  expect(player()).not.toBeNull();
  setCurrentUserId();
  // The copy is a new object, so `selected` changes and the widget's effect runs again, now with
  // nobody logged in.
  act(() => streams.select({ ...streams.sources[0] } as never));
  expect(player()).toBeNull();
});
