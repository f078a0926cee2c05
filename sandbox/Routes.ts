import type { Json } from "../src/core/backend/protocol";
import { Refusal } from "./Refusal";

export interface HttpRequest {
  readonly method: string;
  /** Path and query. */
  readonly url: string;
  /** Name and port by which the client reached the sandbox. */
  readonly host: string;
  readonly body?: Json;
}

export interface HttpAnswer {
  readonly status: number;
  readonly body: Json;
}

/** Returns the answer's body. It throws a `Refusal` with the status to say no. */
export type HttpHandler = (
  request: HttpRequest & {
    readonly segments: { readonly [name: string]: string | undefined };
    readonly query: URLSearchParams;
  },
) => Json;

/** The HTTP paths of the world, whatever door they are reached by. */
export class Routes {
  private readonly all: { method: string; path: RegExp; respond: HttpHandler }[] = [];

  add(method: string, path: string, respond: HttpHandler) {
    const pattern = path.replaceAll(".", "\\.").replace(/:(\w+)/g, "(?<$1>[^/]+)");
    this.all.push({ method, path: new RegExp(`^${pattern}$`), respond });
  }

  /** The answer, or nothing when no path is meant. */
  answer(request: HttpRequest): HttpAnswer | undefined {
    const { pathname, searchParams: query } = new URL(`http://sandbox${request.url}`);
    for (const { method, path, respond } of this.all) {
      const match = method === request.method && path.exec(pathname);
      if (!match) continue;
      try {
        return { status: 200, body: respond({ ...request, segments: match.groups ?? {}, query }) };
      } catch (error) {
        if (error instanceof Refusal) return { status: error.code, body: error.data };
        console.error(`The sandbox failed at "${pathname}":`, error);
        return { status: 500, body: { message: "Internal error" } };
      }
    }
    return undefined;
  }
}
