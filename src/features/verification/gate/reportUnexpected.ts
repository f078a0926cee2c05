import { reportError } from "@/core/diagnostics/reportError";

/** A check that failed without a result. */
export class IdentitySdkFailure extends Error {}

/** Reports an error, unless it's just a check that failed. */
export function reportUnexpected(error: unknown) {
  if (!(error instanceof IdentitySdkFailure)) reportError(error, "identity check");
}
