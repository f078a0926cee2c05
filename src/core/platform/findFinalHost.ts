import { httpGetJson } from "@/core/http/httpGetJson";

/** The host on which a site answers, after all its redirects. Fails when there is no connection. */
export async function findFinalHost(host: string): Promise<string> {
  // A site has no port of its own. Where one is named, it's a developer's machine: no certificate.
  const scheme = /:\d+$/.test(host) ? "http" : "https";
  const { url } = await httpGetJson(`${scheme}://${host}`, { isRedacted: true });
  return new URL(url).host.replace(/^www\./, "");
}
