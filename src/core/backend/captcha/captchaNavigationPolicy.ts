import { isAddressAt } from "@/core/links/isAddressAt";

/** Hosts that the reCAPTCHA service loads its parts from. */
const serviceHosts = [
  "www.google.com",
  "www.gstatic.com",
  "recaptcha.google.com",
  "www.recaptcha.net",
];

/**
 * Whether the page of a CAPTCHA challenge may load this URL: only from its own site or the reCAPTCHA
 * service, and only encrypted.
 */
export const captchaNavigationPolicy = (url: string, origin: URL): boolean =>
  url === "about:blank" || isAddressAt(url, [origin.host, ...serviceHosts]);
