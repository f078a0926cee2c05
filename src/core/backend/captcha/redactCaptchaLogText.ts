const longestLine = 300;

/** Shortens console output of a challenge's page, and removes tokens and keys. */
export function redactCaptchaLogText(text: string): string {
  const redacted = text.replace(/[\w-]{80,}/g, "<redacted-long-value>");
  return redacted.length > longestLine ? `${redacted.slice(0, longestLine)}...` : redacted;
}
