import { setErrorReporter } from "@/core/diagnostics/reportError";

let reported: { readonly error: unknown; readonly where: string }[] = [];

export function collectErrors() {
  reported = [];
  setErrorReporter((error, where) => reported.push({ error, where }));
}

/**
 * Returns and clears the reported errors. A test that provokes errors must call this: any that are left
 * fail it.
 */
export function takeErrors() {
  const taken = reported;
  reported = [];
  return taken;
}
