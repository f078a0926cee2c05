import { group, list, text, type ValueOf } from "@/core/parsing/kinds";
import { listOfReadable } from "@/core/parsing/readEach";

/** Why a bet ended as it did, in the player's words, and where that is written. */
export const readDudExplainAnswer = group({
  explanation: { verdict: text() },
  sources: listOfReadable(list({ url: text(), title: text() })),
});

export type DudExplainAnswer = ValueOf<typeof readDudExplainAnswer>;
