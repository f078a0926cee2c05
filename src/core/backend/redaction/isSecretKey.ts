import { isSecretName, normalizeLogKey } from "./logKeys";

// Better one harmless value too many ("spins", "country_code") than one secret too few.
const secretParts = /password|passcode|pin|code|token|cardnumber/;
const secretWords = /(?:^| )(?:otp|cvv|cvc)(?: |$)/;

const known = new Map<string, boolean>();
const mostKnown = 1000;

/** Whether a value under this key may let someone act as the player or spend their money. */
export function isSecretKey(key: string) {
  // Messages are full of ids, which are no names.
  if (Number(key) >= 0) return false;
  let isSecret = known.get(key);
  if (isSecret === undefined) {
    isSecret = judge(key);
    if (known.size === mostKnown) known.clear();
    known.set(key, isSecret);
  }
  return isSecret;
}

function judge(key: string) {
  const name = normalizeLogKey(key);
  const words = key.replace(/([a-z])([A-Z])/g, "$1 $2").replace(/[^A-Za-z]+/g, " ");
  return isSecretName(name) || secretParts.test(name) || secretWords.test(words.toLowerCase());
}
