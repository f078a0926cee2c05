import type {
  IdentityCheckOptions,
  IdentityCheckResult,
  OpenIdentityCheck,
} from "@/core/platform/IdentityCheck";

/** The vendor's checks, without pages: the test says how they end. As the vendor, it starts one at a time. */
export class FakeIdentityChecks {
  /** All that began, the latest last. */
  readonly begun: IdentityCheckOptions[] = [];
  /** Starts that the vendor has refused, since another check was still open. */
  refused = 0;
  private finish?: (result: IdentityCheckResult) => void;
  private fail?: (error: Error) => void;

  get isOpen() {
    return this.finish !== undefined;
  }

  readonly open: OpenIdentityCheck = (options) => {
    if (this.isOpen) {
      this.refused += 1;
      return { result: Promise.reject(new Error("another is in use")), dismiss: () => undefined };
    }
    this.begun.push(options);
    const result = new Promise<IdentityCheckResult>((resolve, reject) => {
      this.finish = resolve;
      this.fail = reject;
    });
    // Its pages take their time to go.
    return { result, dismiss: () => void setTimeout(() => this.end("Incomplete"), 300) };
  };

  end(status: string, isSuccess = true) {
    const { finish } = this;
    this.finish = undefined;
    finish?.({ status, isSuccess });
  }

  crash() {
    const { fail } = this;
    this.finish = undefined;
    fail?.(new Error("no camera"));
  }
}
