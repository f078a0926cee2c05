/** Keys are compared by their letters and digits: "g_recaptcha_response" as "grecaptcharesponse". */
export const normalizeLogKey = (key: string) => key.toLowerCase().replace(/[^a-z0-9]/g, "");

const v2SiteKeys = new Set([
  "v2sitekey",
  "recaptchav2sitekey",
  "captchav2sitekey",
  "captchafallbacksitekey",
  "fallbacksitekey",
]);

const siteKeys = new Set([...v2SiteKeys, "sitekey", "recaptchasitekey", "captchasitekey"]);

const secrets = new Set([
  "grecaptcharesponse",
  "recaptcharesponse",
  "mhash",
  "mobilekey",
  "jwe",
  "sid",
  "sessionid",
  "password",
  "secret",
]);

const personalData = new Set([
  "accountnumber",
  "address",
  "amount",
  "balance",
  "bankaccount",
  "birthdate",
  "cardnumber",
  "confirmationcode",
  "cpf",
  "cvv",
  "dateofbirth",
  "documentnumber",
  "email",
  "firstname",
  "fullname",
  "iban",
  "imagedata",
  "lastname",
  "login",
  "mobile",
  "otp",
  "passport",
  "paymentdetails",
  "personalid",
  "phone",
  "phonenumber",
  "ssn",
  "taxid",
  "username",
  "verificationcode",
]);

export const isV2SiteKeyName = (key: string) => v2SiteKeys.has(key);

export const isSiteKeyName = (key: string) => siteKeys.has(key);

/** Secrets that would let a reader of the log act as the player. */
export const isSecretName = (key: string) => secrets.has(key) || key.endsWith("token");

/** Secrets and personal data. */
export const isSecretLogKey = (key: string) => isSecretName(key) || personalData.has(key);
