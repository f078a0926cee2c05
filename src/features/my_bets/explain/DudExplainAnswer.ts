import { lenientList } from "@/core/parsing/readLenient";
import { type Infer, list, object, text } from "@/core/parsing/schemas";

/** An explanation of a bet's result in the player's language, with its sources. */
export const readDudExplainAnswer = object({
  explanation: { verdict: text() },
  sources: lenientList(list({ url: text(), title: text() })),
});

export type DudExplainAnswer = Infer<typeof readDudExplainAnswer>;
