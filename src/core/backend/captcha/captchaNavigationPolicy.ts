/** Where the reCAPTCHA service keeps its parts, beside the address that its script comes from. */
const serviceHosts = [
  "www.google.com",
  "www.gstatic.com",
  "recaptcha.google.com",
  "www.recaptcha.net",
];

/** Whether a challenge's page may go there: to its own site and to the service, encrypted. */
export function captchaNavigationPolicy(url: string, origin: URL): boolean {
  if (url === "about:blank") return true;
  if (!URL.canParse(url)) return false;
  const { protocol, hostname } = new URL(url);
  return protocol === "https:" && [origin.hostname, ...serviceHosts].includes(hostname);
}
