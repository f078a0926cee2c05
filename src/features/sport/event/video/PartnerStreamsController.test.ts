/*
 * Drives the controller through a fake backend: the tests answer its request, push changes to
 * subscription "1", and ask which games have a stream. Time is faked, so the pauses between
 * reloads can be measured.
 */
import { expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { FakeBackend } from "~tests/FakeBackend";
import { PartnerStreamsController } from "./PartnerStreamsController";

test("the first of a game's streams counts, for as long as it's there", () => {
  const backend = new FakeBackend();
  const streams = new PartnerStreamsController(backend);
  streams.start();
  // Game 7 is judged by provider 46 alone, as it comes first. The empty list of game 9 counts as
  // no stream.
  const configs = { 7: [{ provider_id: 46 }, { provider_id: 1 }], 8: [{ provider_id: 1 }], 9: [] };
  const data = { stream_configs: configs, channels: [] };
  backend.answer("GET_PARTNER_STREAMS_CONFIG", { subid: "1", data });
  const known = () => [7, 8, 9].filter((id) => streams.hasVideoStream(id));
  expect([known(), streams.isFastTvStream(7), streams.isFastTvStream(8)]).toEqual([
    [7, 8],
    true,
    false,
  ]);
  // A push changes only the games it names: null removes 7, while 8 stays.
  backend.push("1", { stream_configs: { 7: null, 9: [{ provider_id: 2 }] } });
  expect(known()).toEqual([8, 9]);
  streams.dispose();
});

test("an empty list of streams is reloaded, and a video stays with its game until removed there", () => {
  const backend = new FakeBackend();
  const streams = new PartnerStreamsController(backend);
  streams.start();
  const answer = (data: JsonObject) =>
    backend.answer(backend.sent.findLast(({ command }) => command === "get")?.rid ?? "", {
      subid: "1",
      data,
    });
  answer({ stream_configs: {} });
  // The first reload is due within 3 seconds; after a second empty answer, none may come for 5999
  // ms.
  vi.advanceTimersByTime(3000);
  answer({ stream_configs: {} });
  backend.takeSent();
  vi.advanceTimersByTime(5999);
  expect(backend.sent).toEqual([]);
  // However long there was none, a new stream is found within a minute.
  for (let second = 0; second < 1200; second++) {
    vi.advanceTimersByTime(1000);
    answer({ stream_configs: {} });
  }
  // Forgets earlier requests, so the answer below finds a "get" only if one is sent within the
  // next minute.
  backend.takeSent();
  vi.advanceTimersByTime(60_000);
  answer({ stream_configs: { 7: [{ video_id: "a" }] } });
  expect(streams.hasVideoStream(7)).toBe(true);
  backend.push("1", {
    stream_configs: { 7: [{ video_id: "a", is_guest: "1" }], 8: [{ video_id: "a" }] },
  });
  expect(streams.streamConfigFor(7)?.isGuest).toBe(true);
  expect(streams.hasVideoStream(8)).toBe(false);
  // Game 6 gets the video although it's listed before the removal of 7, so the order within a push
  // doesn't matter.
  backend.push("1", { stream_configs: { 6: [{ video_id: "a" }], 7: null } });
  expect(streams.hasVideoStream(6)).toBe(true);
  streams.dispose();
});
