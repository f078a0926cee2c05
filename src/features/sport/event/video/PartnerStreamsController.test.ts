import { expect, test } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { PartnerStreamsController } from "./PartnerStreamsController";

test("the first of a game's streams counts, for as long as it's there", () => {
  const backend = new FakeBackend();
  const streams = new PartnerStreamsController(backend);
  streams.start();
  const configs = { 7: [{ provider_id: 46 }, { provider_id: 1 }], 8: [{ provider_id: 1 }], 9: [] };
  const data = { stream_configs: configs, channels: [] };
  backend.answer("GET_PARTNER_STREAMS_CONFIG", { subid: "1", data });
  const known = () => [7, 8, 9].filter((id) => streams.hasVideoStream(id));
  expect([known(), streams.isFastTvStream(7), streams.isFastTvStream(8)]).toEqual([
    [7, 8],
    true,
    false,
  ]);
  backend.push("1", { stream_configs: { 7: null, 9: [{ provider_id: 2 }] } });
  expect(known()).toEqual([8, 9]);
  streams.dispose();
});
