import { type NetworkLogEntry, summaryOf } from "@/core/backend/NetworkLogEntry";

const longest = 160;

/** The texts of a row in the log: the message's name, and the beginning of its content. */
export function describeEntry(entry: NetworkLogEntry) {
  const name = nameOf(entry);
  const text = summaryOf(entry).replace(`rid: ${name}, `, "");
  const isLong = text.length > longest;
  return { name, text: isLong ? `${text.slice(0, longest)}...` : text };
}

export const nameOf = (entry: NetworkLogEntry): string =>
  entry.kind === "response" ? entry.answer.rid : (entry.request.rid ?? "");

/** All that the log keeps of a message. */
export const contentOf = (entry: NetworkLogEntry): unknown =>
  entry.kind === "request"
    ? entry.request
    : { rid: entry.answer.rid, error: entry.answer.error === true, data: entry.answer.data };
