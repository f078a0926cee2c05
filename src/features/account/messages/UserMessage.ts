import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { JsonMap } from "@/core/backend/protocol";
import { collapseBlanks, plainText } from "@/core/formats/plainText";
import { mapsOf } from "@/core/parsing/listOf";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { asFlag, asWhole } from "@/core/parsing/singleValues";

/** What the operator wrote to the player. */
export interface UserMessage {
  readonly id: number;
  readonly threadId?: number;
  readonly subject: string;
  /** HTML. */
  readonly body: string;
  /** Seconds since the epoch. */
  readonly date: number;
  readonly isRead: boolean;
  readonly isDeletable: boolean;
}

export const readUserMessages = (answer: CustomCorvexAnswer): readonly UserMessage[] =>
  mapsOf(readJsonPath(answer, ["details", "messages"], "list")).map(readUserMessage);

const readUserMessage = (found: JsonMap): UserMessage => ({
  id: Number(found.id ?? 0),
  threadId: asWhole(found.thread_id),
  subject: plainText(String(found.subject ?? "")),
  body: String(found.body ?? ""),
  date: Number(found.date ?? 0),
  isRead: Number(found.checked ?? 0) !== 0,
  isDeletable: asFlag(found.is_deletable) ?? false,
});

/** How a message begins: the words of its first paragraph, or else of its first span. */
export const previewOf = (body: string): string => firstText(body, "p") || firstText(body, "span");

function firstText(html: string, tag: string): string {
  // A paragraph ends where the next one begins, whether it's closed or not.
  const found = new RegExp(`<${tag}(?:\\s[^>]*)?>([^]*?)(?:</?${tag}[\\s>]|$)`, "i").exec(html);
  return plainText(collapseBlanks(found?.[1] ?? ""));
}
