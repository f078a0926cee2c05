import { reportError } from "@/core/diagnostics/reportError";
import { Resource } from "@/core/state/Resource";
import { HttpError } from "./HttpError";
import { reconnects } from "./reconnects";

/**
 * Remote data of a web service. After a failed request, it's loaded again once the connection is back.
 */
export class HttpResource<Value> extends Resource<Value> {
  constructor(
    /**
     * Rejects with an `HttpError` if the request failed: it's then retried on reconnect. Any other error
     * is reported.
     */
    private readonly fetch: (signal: AbortSignal) => Promise<Value>,
    nothing: Value,
    /** For crash reports. */
    private readonly name: string,
  ) {
    super(nothing);
  }

  /** Never rejects: a failure becomes the status "error". */
  readonly load = async () => {
    const request = new AbortController();
    const { signal } = request;
    const retryWhenBack = reconnects.expect();
    this.own(() => request.abort(), "load");
    this.change("loading");
    try {
      const value = await this.fetch(signal);
      if (signal.aborted) return;
      this.value = value;
      this.change("loaded");
    } catch (error) {
      if (signal.aborted) return;
      if (error instanceof HttpError) this.own(retryWhenBack(this.load), "load");
      else reportError(error, this.name);
      this.change("error");
    }
  };
}
