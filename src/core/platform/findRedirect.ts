const timeout = 30_000;

/** The address to which a request is redirected, without following it; empty if it isn't. */
export async function findRedirect(
  address: string,
  headers: Readonly<Record<string, string>>,
): Promise<string> {
  const signal = AbortSignal.timeout(timeout);
  const answer = await fetch(address, { headers, signal, redirect: "manual" });
  const target = answer.headers.get("location");
  return target ? new URL(target, address).href : "";
}
