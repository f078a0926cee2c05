import { HttpError } from "@/core/http/HttpError";

/** A browser lets no page follow another site's redirects: the host stays as it is. */
export async function findFinalHost(host: string): Promise<string> {
  if (!navigator.onLine) throw new HttpError("The browser is offline.");
  return host;
}
