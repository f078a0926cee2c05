/** A browser tells no page where a redirect leads, only where it has led. */
export async function findRedirect(
  address: string,
  headers: Readonly<Record<string, string>>,
): Promise<string> {
  const { url, redirected } = await fetch(address, { headers });
  return redirected ? url : "";
}
