import { reportError } from "@/core/diagnostics/reportError";

/** The check has ended, or not even begun, without telling anything of the player. */
export class IdentitySdkFailure extends Error {}

/** A check that fails is no fault of the app's, unless it fails in another way. */
export function reportUnexpected(error: unknown) {
  if (!(error instanceof IdentitySdkFailure)) reportError(error, "identity check");
}
