import { httpGetJson } from "@/core/http/httpGetJson";

/** The host on which a site answers, after all its redirects. Fails when there is no connection. */
export async function findFinalHost(host: string): Promise<string> {
  const { url } = await httpGetJson(`https://${host}`, { isRedacted: true });
  return new URL(url).host.replace(/^www\./, "");
}
