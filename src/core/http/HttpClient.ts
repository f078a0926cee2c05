import type { JsonObject } from "@/core/backend/protocol";
import type { HttpAnswer, HttpCall, HttpInterceptor, SendCall } from "./HttpInterceptor";
import { sendCall } from "./sendCall";

export interface HttpOptions {
  /** Appended to the query that the URL already has. */
  readonly query?: HttpQuery;
  /** Replace the default, "Content-Type: application/json". */
  readonly headers?: Readonly<Record<string, string>>;
  /** Cancels the request, which then fails with an AbortError. */
  readonly signal?: AbortSignal;
  /** Keeps the answer out of the network log. */
  readonly isRedacted?: boolean;
  /** Keeps the whole request out of the network log: its URL contains data about a player. */
  readonly isUnlogged?: boolean;
}

export type HttpQuery = Readonly<Record<string, string | number>>;

const jsonHeaders = { "Content-Type": "application/json" };

/**
 * Sends requests through its interceptors, the first one outermost. Whatever isn't answered with a
 * 2xx fails with an `HttpError`.
 */
export class HttpClient {
  private readonly send: SendCall;

  constructor(interceptors: readonly HttpInterceptor[] = []) {
    this.send = interceptors.reduceRight<SendCall>(
      (next, intercept) => (call) => intercept(call, next),
      sendCall,
    );
  }

  getJson(url: string, options: HttpOptions = {}): Promise<HttpAnswer> {
    return this.send({ ...buildCall(url, options), method: "GET" });
  }

  /** Keeps the request out of the network log: its URL or answer may contain a secret. */
  postJson(url: string, body: JsonObject, options: HttpOptions = {}): Promise<HttpAnswer> {
    const call = buildCall(url, options);
    return this.send({ ...call, method: "POST", body: JSON.stringify(body), log: "nothing" });
  }

  postJsonLogged(url: string, body: JsonObject, options: HttpOptions = {}): Promise<HttpAnswer> {
    return this.send({ ...buildCall(url, options), method: "POST", body: JSON.stringify(body) });
  }
}

function buildCall(url: string, options: HttpOptions): Omit<HttpCall, "method"> {
  const { query = {}, headers = jsonHeaders, signal, isRedacted, isUnlogged } = options;
  return {
    url: withQuery(url, query),
    headers,
    signal,
    log: isUnlogged ? "nothing" : isRedacted ? "withoutAnswer" : "all",
  };
}

function withQuery(url: string, query: HttpQuery) {
  const added = new URLSearchParams(
    Object.entries(query).map(([name, value]) => [name, `${value}`]),
  );
  const text = added.toString();
  return text === "" ? url : `${url}${url.includes("?") ? "&" : "?"}${text}`;
}
