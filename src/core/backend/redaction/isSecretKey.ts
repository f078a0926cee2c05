import { isSecretName, normalizeLogKey } from "./logKeys";

// Better one harmless value too many ("spins", "country_code") than one secret too few.
const secretParts = /password|passcode|pin|code|token|cardnumber/;
const secretWords = /(?:^| )(?:otp|cvv|cvc)(?: |$)/;

/** Whether a value under this key may let someone act as the player or spend their money. */
export function isSecretKey(key: string) {
  const name = normalizeLogKey(key);
  const words = key.replace(/([a-z])([A-Z])/g, "$1 $2").replace(/[^A-Za-z]+/g, " ");
  return isSecretName(name) || secretParts.test(name) || secretWords.test(words.toLowerCase());
}
