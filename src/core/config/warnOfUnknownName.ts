import { log } from "@/core/diagnostics/log";

/**
 * Ignores an unknown name in the site configuration, with a hint on the console in development. Returns
 * an empty list, for `flatMap`.
 */
export function warnOfUnknownName(
  path: string,
  name: string,
  known: readonly string[],
): readonly never[] {
  log("config", `"${path}" names "${name}". There are: ${known.join(", ")}`);
  return [];
}
