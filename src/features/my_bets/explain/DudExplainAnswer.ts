import { lenientList } from "@/core/parsing/readLenient";
import { type Infer, list, object, text } from "@/core/parsing/schemas";

/** Why a bet ended as it did, in the player's words, and where that is written. */
export const readDudExplainAnswer = object({
  explanation: { verdict: text() },
  sources: lenientList(list({ url: text(), title: text() })),
});

export type DudExplainAnswer = Infer<typeof readDudExplainAnswer>;
