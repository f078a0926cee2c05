export interface HttpCall {
  readonly method: "GET" | "POST";
  readonly url: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly body?: string;
  readonly signal?: AbortSignal;
  /** How much of the request and its answer the network log may show. */
  readonly log: "all" | "withoutAnswer" | "nothing";
}

export interface HttpAnswer {
  readonly status: number;
  /** Decoded JSON; a body that isn't JSON as text, an empty one as undefined. */
  readonly data: unknown;
  /** The final URL, after any redirects. */
  readonly url: string;
}

export type SendCall = (call: HttpCall) => Promise<HttpAnswer>;

/** Sees every call on its way out and its answer on the way back. */
export type HttpInterceptor = (call: HttpCall, next: SendCall) => Promise<HttpAnswer>;
