const longestLine = 300;

/** What a challenge's page wrote to its console, without tokens and keys, and not endless. */
export function redactCaptchaLogText(text: string): string {
  const redacted = text.replace(/[\w-]{80,}/g, "<redacted-long-value>");
  return redacted.length > longestLine ? `${redacted.slice(0, longestLine)}...` : redacted;
}
