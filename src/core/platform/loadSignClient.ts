/**
 * The library that speaks to crypto wallets, with what it misses on phones. That would also replace
 * the app's own addresses by ones that know less.
 */
export async function loadSignClient() {
  const { URL, URLSearchParams } = globalThis;
  await import("@walletconnect/react-native-compat");
  for (const [name, value] of Object.entries({ URL, URLSearchParams })) {
    Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
  }
  return (await import("@walletconnect/sign-client")).SignClient;
}
