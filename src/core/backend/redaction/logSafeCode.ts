/** Redacts an error code that doesn't look like one. */
export function logSafeCode(code: string | undefined): string {
  if (!code) return "-";
  return /^\d{1,3}$/.test(code) ? code : "<redacted>";
}
