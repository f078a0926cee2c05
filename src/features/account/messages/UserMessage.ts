import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { collapseBlanks, plainText } from "@/core/formats/plainText";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { groupOfReadable, lenientList } from "@/core/parsing/readLenient";
import {
  anyButZero,
  at,
  boolean,
  type Infer,
  integer,
  list,
  optional,
  strippedText,
  text,
} from "@/core/parsing/schemas";

const message = {
  id: integer(),
  threadId: optional(integer()),
  subject: strippedText(),
  /** HTML. */
  body: text(),
  /** Seconds since the epoch. */
  date: integer(),
  isRead: at("checked", anyButZero),
  isDeletable: boolean(),
};

/** What the operator wrote to the player. */
export type UserMessage = Infer<typeof message>;

/** One odd value mustn't keep what the operator wrote from the player. */
const readMessages = lenientList(list(groupOfReadable(message)));

export const readUserMessages = (answer: CustomCorvexAnswer): readonly UserMessage[] =>
  readMessages(readJsonPath(answer, ["details", "messages"], "list"), "messages");

/** How a message begins: the words of its first paragraph, or else of its first span. */
export const previewOf = (body: string): string => firstText(body, "p") || firstText(body, "span");

function firstText(html: string, tag: string): string {
  // A paragraph ends where the next one begins, whether it's closed or not.
  const found = new RegExp(`<${tag}(?:\\s[^>]*)?>([^]*?)(?:</?${tag}[\\s>]|$)`, "i").exec(html);
  return plainText(collapseBlanks(found?.[1] ?? ""));
}
