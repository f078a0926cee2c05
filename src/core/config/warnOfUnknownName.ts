import { log } from "@/core/diagnostics/log";

/** For a name in the document that nothing here has: it drops out, but in development the console tells. */
export function warnOfUnknownName(
  path: string,
  name: string,
  known: readonly string[],
): readonly never[] {
  log("config", `"${path}" names "${name}". There are: ${known.join(", ")}`);
  return [];
}
