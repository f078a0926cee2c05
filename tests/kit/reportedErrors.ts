import { setErrorReporter } from "@/core/diagnostics/reportError";

let reported: { readonly error: unknown; readonly where: string }[] = [];

export function collectErrors() {
  reported = [];
  setErrorReporter((error, where) => reported.push({ error, where }));
}

/** The errors reported so far. A test that provokes some takes them; others fail by them. */
export function takeErrors() {
  const taken = reported;
  reported = [];
  return taken;
}
