/*
 * Checks how a video becomes a backend request and how the answer becomes a link, against a fake
 * backend that records what is sent. The table covers the requests for an ordinary stream, a Fast
 * TV stream and a race channel. The second test lets two controllers wait at once, then gives one
 * of them unusable answers.
 */
import { expect, test } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { VideoStreamController } from "./VideoStreamController";
import type { VideoStreamConfig } from "./VideoStreamsConfig";

const stream = (providerId: number): VideoStreamConfig => ({
  providerId,
  videoId: "v1",
  sportId: 1,
  assetId: "",
  allowZeroBalance: false,
  isGuest: false,
});
const channel = { providerId: 7, channel: "RACE", channelName: "" };

test.each([
  [{ current: stream(1) }, { asset_id: "", video_id: "v1", provider: 1, use_hls: true }, "data"],
  [{ current: stream(46) }, { video_id: "v1" }, "details"],
  [{ channel }, { video_id: "RACE", provider: 7, use_hls: true }, "data"],
])("%j is requested with %j", (video, params, place) => {
  const backend = new FakeBackend();
  const controller = new VideoStreamController(backend);
  controller.loadGameVideo(video);
  const { rid = "", params: sent } = backend.sent[0] ?? {};
  // The round trip through JSON compares the params as text would carry them: an undefined
  // `asset_id`, as for a channel, has no key there.
  expect(JSON.parse(JSON.stringify(sent))).toEqual(params);
  const url = "https://tv.test/1";
  backend.answer(rid, { [place]: place === "data" ? url : { Link: url } });
  expect(controller.link).toBe(url);
  controller.dispose();
});

test("a page only takes the link of its own stream, and keeps it if the new one is unusable", () => {
  const backend = new FakeBackend();
  const pages = [new VideoStreamController(backend), new VideoStreamController(backend)];
  for (const page of pages) page.loadGameVideo({ current: stream(1) });
  const [first = "", second = ""] = backend.takeSent().map(({ rid }) => rid);
  // Answered in reverse order, so a link assigned by order of arrival instead of by `rid` would
  // end up on the wrong page.
  backend.answer(second, { data: "https://tv.test/2" });
  backend.answer(first, { data: "https://tv.test/1" });
  expect(pages.map(({ link }) => link)).toEqual(["https://tv.test/1", "https://tv.test/2"]);

  const [page] = pages;
  // An error text, and addresses that `isSecureAddress` must refuse. `readLink` returns only an
  // `error` for them, so the default in `takeLink` keeps the former link.
  const answers = ["This video is not available", "http://tv.test/1", "javascript:alert(1)", ""];
  for (const data of answers) {
    page?.renew();
    backend.answer(backend.sent.at(-1)?.rid ?? "", { data });
    expect(page).toMatchObject({ link: "https://tv.test/1", error: expect.stringMatching(/./) });
  }
  for (const one of pages) one.dispose();
});
