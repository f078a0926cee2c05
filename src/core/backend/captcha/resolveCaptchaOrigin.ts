import { log } from "@/core/diagnostics/log";

const localHost = /^(?:.+\.)?localhost$|^127\.0\.0\.1$|^\[::1\]$/;

/** The address under which challenges run: the brand's web site, which its site keys are made for. */
export function resolveCaptchaOrigin(baseUrl: string): URL | undefined {
  const text = baseUrl.trim();
  const address = text.includes("://") ? text : `https://${text}`;
  if (!URL.canParse(address)) return undefined;
  const { hostname, port } = new URL(address);
  const addedWww = !hostname.startsWith("www.");
  const origin = new URL(`https://${addedWww ? "www." : ""}${hostname}${port ? `:${port}` : ""}/`);
  log(
    "captcha",
    `CAPTCHA origin resolution: source=Config.BASE_HOST, inputHost=${hostname}, origin=${origin.href}, addedWww=${addedWww}.`,
  );
  return origin;
}

/** Nothing but the local machine may do without encryption. */
export function isAllowedCaptchaOrigin({ protocol, hostname }: URL): boolean {
  return protocol === "https:" || (protocol === "http:" && localHost.test(hostname));
}
