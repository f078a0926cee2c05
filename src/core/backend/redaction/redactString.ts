import { isSecretName, normalizeLogKey } from "./logKeys";

/** Longer texts are redacted as a whole: searching a picture sent as text would take seconds. */
const longestText = 2000;

const siteKey = /6[A-Za-z0-9_-]{30,}/g;
const longValue = /[A-Za-z0-9_.-]{80,}/g;
const email = /\b[A-Z0-9._%+-]+@[A-Z0-9.-]+\.[A-Z]{2,}\b/gi;
const urlParameter = /([?&]([^?&=#\s]+)=)[^&#\s]+/g;

const markSiteKey = ({ length }: string) => `<possible-public-site-key length=${length}>`;
const markLongValue = ({ length }: string) => `<redacted-long-value length=${length}>`;

/** Makes a text safe to log: redacts e-mail addresses, long opaque values and the secrets in a URL. */
export function redactString(text: string): string {
  if (text.length > longestText) return markLongValue(text);
  // Most texts are too short to hide anything, and the network log sees thousands a second.
  const mayHideAddress = text.includes("@");
  if (text.length < 31 && !mayHideAddress && !text.includes("=")) return text;
  if (/^6[A-Za-z0-9_-]{30,}$/.test(text)) return markSiteKey(text);
  if (/^[A-Za-z0-9_.-]{80,}$/.test(text)) return markLongValue(text);
  return (mayHideAddress ? text.replace(email, "<redacted-email>") : text)
    .replace(urlParameter, (parameter, start: string, name: string) =>
      isSecretKey(name) ? `${start}<redacted>` : parameter,
    )
    .replace(siteKey, markSiteKey)
    .replace(longValue, markLongValue);
}

// Rather redacts some harmless values ("spins", "country_code") than shows a secret.
const secretParts = /password|passcode|pin|code|token|cardnumber/;
const secretWords = /(?:^| )(?:otp|cvv|cvc)(?: |$)/;

/** Whether a value under this key may let someone act as the player or spend their money. */
function isSecretKey(key: string) {
  const name = normalizeLogKey(key);
  const words = key.replace(/([a-z])([A-Z])/g, "$1 $2").replace(/[^A-Za-z]+/g, " ");
  return isSecretName(name) || secretParts.test(name) || secretWords.test(words.toLowerCase());
}
