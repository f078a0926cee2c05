/** Browsers don't reveal a redirect's target before following it. */
export async function findRedirect(
  address: string,
  headers: Readonly<Record<string, string>>,
): Promise<string> {
  const { url, redirected } = await fetch(address, { headers });
  return redirected ? url : "";
}
