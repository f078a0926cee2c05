import { isAddressAt } from "@/core/links/isAddressAt";

/** Hosts that the reCAPTCHA service loads its parts from. */
const serviceHosts = [
  "www.google.com",
  "www.gstatic.com",
  "recaptcha.google.com",
  "www.recaptcha.net",
];

/** Whether a challenge's page may go there: to its own site and to the service, encrypted. */
export const captchaNavigationPolicy = (url: string, origin: URL): boolean =>
  url === "about:blank" || isAddressAt(url, [origin.host, ...serviceHosts]);
