import { httpGetJson } from "@/core/http/httpGetJson";

/** The host at which a site answers, after all redirects. Rejects if there is no connection. */
export async function findFinalHost(host: string): Promise<string> {
  // Only a developer's machine has a port in its address, and no certificate.
  const scheme = /:\d+$/.test(host) ? "http" : "https";
  const { url } = await httpGetJson(`${scheme}://${host}`, { isRedacted: true });
  return new URL(url).host.replace(/^www\./, "");
}
