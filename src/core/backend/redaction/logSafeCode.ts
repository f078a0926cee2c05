/** An error code for a log line, unless it is something else than a code. */
export function logSafeCode(code: string | undefined): string {
  if (!code) return "-";
  return /^\d{1,3}$/.test(code) ? code : "<redacted>";
}
