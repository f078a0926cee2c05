import { log } from "@/core/diagnostics/log";
import { partnerUrl } from "@/core/links/partnerUrl";

/** The address under which challenges run: the brand's web site, which its site keys are made for. */
export function resolveCaptchaOrigin(baseUrl: string): URL | undefined {
  const [, host = ""] = /^(?:\w+:\/\/)?([^/?#]*)/.exec(baseUrl.trim()) ?? [];
  const addedWww = !host.startsWith("www.");
  const origin = partnerUrl("/", addedWww ? "www" : "", host);
  if (!origin) return undefined;
  log(
    "captcha",
    `CAPTCHA origin resolution: source=Config.BASE_HOST, inputHost=${host.replace(/:\d+$/, "")}, origin=${origin.href}, addedWww=${addedWww}.`,
  );
  return origin;
}
