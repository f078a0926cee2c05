import { reportError } from "@/core/diagnostics/reportError";
import { Resource } from "@/core/state/Resource";
import { HttpError } from "./HttpError";
import { reconnects } from "./reconnects";

/**
 * What a service on the web says to one question. Where it failed, it's asked for again once the
 * connection is back after a break.
 */
export class HttpResource<Value> extends Resource<Value> {
  constructor(
    /** Fails with an `HttpError` without an answer, and with any other where that makes no sense. */
    private readonly fetch: (signal: AbortSignal) => Promise<Value>,
    nothing: Value,
    /** What it is, for crash reports. */
    private readonly name: string,
  ) {
    super(nothing);
  }

  /** Ends once it has changed something, or never will. */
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
