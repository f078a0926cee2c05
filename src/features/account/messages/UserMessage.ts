import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { collapseBlanks, plainText } from "@/core/formats/plainText";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { lenientList, lenientObject } from "@/core/parsing/readLenient";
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

/** A message from the operator to the player. */
export type UserMessage = Infer<typeof message>;

/** Lenient: one malformed value must not hide a message. */
const readMessages = lenientList(list(lenientObject(message)));

export const readUserMessages = (answer: CustomCorvexAnswer): readonly UserMessage[] =>
  readMessages(readJsonPath(answer, ["details", "messages"], "list"), "messages");

/** The text of the first paragraph, or else of the first span. */
export const previewOf = (body: string): string => firstText(body, "p") || firstText(body, "span");

function firstText(html: string, tag: string): string {
  // A paragraph ends where the next one begins, whether it's closed or not.
  const found = new RegExp(`<${tag}(?:\\s[^>]*)?>([^]*?)(?:</?${tag}[\\s>]|$)`, "i").exec(html);
  return plainText(collapseBlanks(found?.[1] ?? ""));
}
