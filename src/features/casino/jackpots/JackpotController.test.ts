import { expect, test } from "vitest";
import { AnswerStream } from "@/core/backend/AnswerStream";
import type { Json, JsonMap } from "@/core/backend/protocol";
import { JackpotController } from "./JackpotController";

function follow() {
  const answers = new AnswerStream<Json>();
  const sent: JsonMap[] = [];
  const jackpots = new JackpotController({ answers, send: (command) => sent.push(command) });
  jackpots.start();
  const answer = (RequestId: string, Data: Json, Status = 200) =>
    answers.add({ RequestId, Status, Data });
  const amounts = () =>
    [...(jackpots.weCareJackpots ?? [])].map(([id, jackpot]) => [id, jackpot?.amount.toNumber()]);
  return { jackpots, sent, answer, amounts };
}

test("each listed jackpot is followed, and keeps its amount over a break", () => {
  const { jackpots, sent, answer, amounts } = follow();
  answer("GET_JECKPOTS_WE_CARE", [7, 3]);
  expect(sent.slice(1)).toMatchObject([{ Data: { JackPotId: 7 } }, { Data: { JackPotId: 3 } }]);
  const PoolList = [
    { CollectedAmount: "10.5" },
    { CollectedAmount: "abc" },
    { CollectedAmount: 2 },
  ];
  answer("SUBSCRIBE_JECKPOT", { Id: 7, PoolGroup: { PoolList } });
  answer("SUBSCRIBE_JECKPOT", { Id: 8, PoolGroup: { PoolList } });
  expect(amounts()).toEqual([
    [7, 12.5],
    [3, undefined],
  ]);
  answer("RECONNECT", null, 0);
  answer("GET_JECKPOTS_WE_CARE", [7]);
  expect(amounts()).toEqual([[7, 12.5]]);
  answer("GET_JECKPOTS_WE_CARE", null, 0);
  expect(amounts()).toEqual([[7, 12.5]]);
  jackpots.dispose();
});

test("a feed that can't be reached has none", () => {
  const { jackpots, answer } = follow();
  expect(jackpots.weCareJackpots).toBeUndefined();
  answer("GET_JECKPOTS_WE_CARE", null, 0);
  expect(jackpots.weCareJackpots?.size).toBe(0);
  jackpots.dispose();
});
