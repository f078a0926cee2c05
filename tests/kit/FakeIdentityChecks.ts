import type {
  IdentityCheckOptions,
  IdentityCheckResult,
  OpenIdentityCheck,
} from "@/core/platform/IdentityCheck";

/**
 * A mock of the identity provider without its pages: the test ends each check. Like the real one, it
 * allows only one at a time.
 */
export class FakeIdentityChecks {
  /** All started checks, latest last. */
  readonly begun: IdentityCheckOptions[] = [];
  /** Number of checks refused because another was still open. */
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
    // The provider's pages take a moment to close.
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
