import type { Json } from "../src/core/backend/protocol";
import type { HttpReply } from "./handleWithFaults";
import { Refusal } from "./Refusal";
import { translateAnswer } from "./translateAnswer";

export interface HttpRequest {
  readonly method: string;
  /** Path and query. */
  readonly url: string;
  /** Host and port by which the client reached the sandbox. */
  readonly host: string;
  readonly body?: Json;
}

export interface HttpAnswer {
  readonly status: number;
  readonly body: Json;
}

/** Returns the answer's body, or throws a `Refusal` with the HTTP status. */
export type HttpHandler = (
  request: HttpRequest & {
    readonly segments: { readonly [name: string]: string | undefined };
    readonly query: URLSearchParams;
  },
) => Json;

/** The router for HTTP requests, both over the network and from tests in the same process. */
export class Routes {
  /** The last client's language, for requests that name none. */
  language: string | undefined;
  private readonly all: {
    readonly method: string;
    readonly path: RegExp;
    readonly respond: HttpHandler;
    readonly site?: string;
  }[] = [];

  /** With a `site` such as "games", the path exists only on that subdomain of the sandbox. */
  add(method: string, path: string, respond: HttpHandler, site?: string) {
    const pattern = path.replaceAll(".", "\\.").replace(/:(\w+)/g, "(?<$1>[^/]+)");
    this.all.push({ method, path: new RegExp(`^${pattern}$`), respond, site });
  }

  /** Returns `undefined` when no route matches. */
  answer(request: HttpRequest): HttpAnswer | undefined {
    const { pathname, searchParams: query } = new URL(`http://sandbox${request.url}`);
    const isHead = request.method === "HEAD";
    const wanted = isHead ? "GET" : request.method;
    for (const { method, path, respond, site } of this.all) {
      if (site && !request.host.startsWith(`${site}.`)) continue;
      const match = method === wanted && path.exec(pathname);
      if (!match) continue;
      // A HEAD request only checks that the page exists. The handler must not run: some of them move
      // money.
      if (isHead) return { status: 200, body: "" };
      const segments = match.groups ?? {};
      const { status, body } = tryToAnswer(
        () => respond({ ...request, segments, query }),
        pathname,
      );
      return { status, body: translateAnswer(body, segments.language ?? this.language) };
    }
    return undefined;
  }

  /** The answer with its headers and serialised body. `text` is the request's body, JSON or not. */
  reply(request: HttpRequest, text: string): HttpReply | undefined {
    const answer = this.answer({ ...request, body: readBody(text) });
    if (!answer) return undefined;
    if (typeof answer.body !== "string") return jsonReply(answer.status, answer.body);
    const headers = { "content-type": `${typeOf(request.url, answer.body)}; charset=utf-8` };
    return { status: answer.status, headers, body: answer.body };
  }
}

function tryToAnswer(respond: () => Json, path: string): HttpAnswer {
  try {
    return { status: 200, body: respond() };
  } catch (error) {
    if (error instanceof Refusal) return { status: error.code, body: error.data };
    console.error(`The sandbox failed at "${path}":`, error);
    return { status: 500, body: { message: "Internal error" } };
  }
}

/** The content type of a body that is a string: a page, a picture or a script. */
function typeOf(url: string, text: string): string {
  if (text.startsWith("<svg")) return "image/svg+xml";
  return /\.js(?:\?|$)/.test(url) ? "text/javascript" : "text/html";
}

export const jsonReply = (status: number, body: Json): HttpReply => ({
  status,
  headers: { "content-type": "application/json" },
  body: JSON.stringify(body),
});

export const notFound = jsonReply(404, { message: "Not found" });

function readBody(text: string): Json | undefined {
  try {
    return text === "" ? undefined : JSON.parse(text);
  } catch {
    return text;
  }
}
