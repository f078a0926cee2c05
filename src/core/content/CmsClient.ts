import type { HttpClient, HttpQuery } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import { isAddressAt } from "@/core/links/isAddressAt";
import { siteAddress } from "@/core/links/siteAddress";
import { isJsonObject } from "../parsing/isJsonObject";
import { asBoolean } from "../parsing/singleValues";
import { cmsCasinoBaseUrl } from "./cmsUrls";
import { fillMissingCmsImages } from "./fillMissingCmsImages";

const maxFailedBases = 64;

const headers = {
  Accept: "application/json",
  "Content-Type": "application/json",
  "Accept-Response": "REST",
};

/** The result of a request to the content service. It failed if `value` is missing. */
interface CmsResult<Value> {
  readonly value?: Value;
  /** What the request or `parse` threw; "empty" if they succeeded. */
  readonly error: unknown;
}

/**
 * Sends requests to the content service. If a brand's own host refuses its casino catalogue, falls back
 * to the platform's default host, and sends later requests for that catalogue straight there.
 */
export class CmsClient {
  /** Catalogues that only the default host serves, the latest last. */
  private readonly failedCmsBases = new Set<string>();

  /** An empty default host means no fallback. */
  constructor(
    private readonly http: HttpClient,
    private readonly defaultHost: string,
  ) {}

  /** Never rejects: if the request or `parse` fails, the result has the error. */
  async runCmsRequest<Value>(
    url: string,
    query: HttpQuery,
    parse: (answer: unknown) => Value,
  ): Promise<CmsResult<Value>> {
    try {
      return { value: parse(await this.fetchCmsJson(url, query)), error: "empty" };
    } catch (error) {
      return { error };
    }
  }

  /**
   * Returns the answer's data. Fails with an `HttpError`, a `CmsCasinoError` or, when cancelled, an
   * `AbortError`. `use_modern_src: 1` asks for the modern images of games, providers and categories;
   * those that come without any image get their classic one.
   */
  async fetchCmsJson(url: string, query: HttpQuery = {}, signal?: AbortSignal): Promise<unknown> {
    const { answer, source } = await this.askEitherHost(url, query, signal);
    if (query.use_modern_src !== 1) return answer;
    try {
      return await fillMissingCmsImages(answer, () =>
        this.fetchCmsJson(source, { ...query, use_modern_src: 0 }, signal),
      );
    } catch (error) {
      if (signal?.aborted) throw error;
      return answer;
    }
  }

  private async askEitherHost(url: string, query: HttpQuery, signal?: AbortSignal) {
    const fallback = this.cmsFallbackUrl(url);
    const source = fallback && this.failedCmsBases.has(fallback.base) ? fallback.url : url;
    try {
      return { source, answer: await this.cmsGet(source, query, signal) };
    } catch (error) {
      const isRefused = error instanceof HttpError && error.status === 400;
      if (!fallback || source !== url || !isRefused) throw error;
      const answer = await this.cmsGet(fallback.url, query, signal).catch((second) => {
        throw signal?.aborted ? second : error;
      });
      if (typeof answer !== "object" || answer === null) throw error;
      this.rememberFailed(fallback.base);
      return { source: fallback.url, answer };
    }
  }

  private async cmsGet(url: string, query: HttpQuery, signal?: AbortSignal): Promise<unknown> {
    const { status, data } = await this.http.getJson(url, { query, headers, signal });
    if (status !== 200) throw new HttpError(`The server answered ${status}.`, status, data);
    return unwrapCmsCasinoResponse(data);
  }

  /**
   * The same URL on the default host, and the base URL by which `failedCmsBases` knows its catalogue.
   * `undefined` if there's no fallback.
   */
  private cmsFallbackUrl(url: string): { readonly base: string; readonly url: string } | undefined {
    const base = cmsCasinoBaseUrl();
    if (!this.defaultHost || !isAddressAt(url, [base])) return undefined;
    const { hostname, pathname, search } = new URL(url);
    if (hostname === this.defaultHost) return undefined;
    return { base, url: siteAddress(`${this.defaultHost}${pathname}${search}`) };
  }

  private rememberFailed(base: string) {
    this.failedCmsBases.delete(base);
    const [oldest = ""] = this.failedCmsBases;
    if (this.failedCmsBases.size === maxFailedBases) this.failedCmsBases.delete(oldest);
    this.failedCmsBases.add(base);
  }
}

/** The content service understood a request and refused it. */
class CmsCasinoError extends HttpError {
  override readonly name = "CmsCasinoError";

  constructor(
    readonly code: number | undefined,
    message: string,
  ) {
    super(message);
  }

  override toString() {
    return `CMS casino error ${this.code ?? null}: ${this.message}`;
  }
}

/** Returns the data of an answer, with or without an envelope. */
function unwrapCmsCasinoResponse(answer: unknown): unknown {
  if (!isJsonObject(answer) || !("success" in answer)) return answer;
  if (asBoolean(answer.success)) return answer.data;
  const code = /^[+-]?\d+$/.test(String(answer.code)) ? Number(answer.code) : undefined;
  const message = answer.message ?? answer.text ?? "CMS casino request failed";
  throw new CmsCasinoError(code, String(message));
}
