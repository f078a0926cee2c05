/** A command, or an HTTP request with its URL as `rid`. */
export interface LoggedRequest {
  readonly rid?: string;
  readonly command?: string;
  readonly params?: unknown;
  readonly data?: unknown;
}

export interface LoggedAnswer {
  readonly rid: string;
  readonly data: unknown;
  readonly error?: boolean;
}

/** One message as the network log keeps it: shortened, and without secrets. */
export type NetworkLogEntry =
  | { readonly kind: "request"; readonly request: LoggedRequest }
  | { readonly kind: "response"; readonly answer: LoggedAnswer };

export type NetworkLogEntryKind = NetworkLogEntry["kind"];

/** An entry in one line, to show and to search. */
export function summaryOf(entry: NetworkLogEntry): string {
  if (entry.kind === "response") {
    const { error = false, rid, data } = entry.answer;
    return `{error: ${error}, rid: ${rid}, data: ${textOf(data)}}`;
  }
  const { rid, command, params, data } = entry.request;
  const parts = Object.entries({ rid: rid ?? null, command, params, data });
  const told = parts.filter(([, value]) => value !== undefined);
  return `{${told.map(([name, value]) => `${name}: ${textOf(value)}`).join(", ")}}`;
}

const textOf = (value: unknown) => (typeof value === "string" ? value : JSON.stringify(value));
