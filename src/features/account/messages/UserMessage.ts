import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { collapseBlanks, plainText } from "@/core/formats/plainText";
import {
  anyButZero,
  at,
  flag,
  integer,
  list,
  optional,
  text,
  type ValueOf,
  words,
} from "@/core/parsing/kinds";
import { groupOfReadable, listOfReadable } from "@/core/parsing/readEach";
import { readJsonPath } from "@/core/parsing/readJsonPath";

const message = {
  id: integer(),
  threadId: optional(integer()),
  subject: words(),
  /** HTML. */
  body: text(),
  /** Seconds since the epoch. */
  date: integer(),
  isRead: at("checked", anyButZero),
  isDeletable: flag(),
};

/** What the operator wrote to the player. */
export type UserMessage = ValueOf<typeof message>;

/** One odd value mustn't keep what the operator wrote from the player. */
const readMessages = listOfReadable(list(groupOfReadable(message)));

export const readUserMessages = (answer: CustomCorvexAnswer): readonly UserMessage[] =>
  readMessages(readJsonPath(answer, ["details", "messages"], "list"), "messages");

/** How a message begins: the words of its first paragraph, or else of its first span. */
export const previewOf = (body: string): string => firstText(body, "p") || firstText(body, "span");

function firstText(html: string, tag: string): string {
  // A paragraph ends where the next one begins, whether it's closed or not.
  const found = new RegExp(`<${tag}(?:\\s[^>]*)?>([^]*?)(?:</?${tag}[\\s>]|$)`, "i").exec(html);
  return plainText(collapseBlanks(found?.[1] ?? ""));
}
