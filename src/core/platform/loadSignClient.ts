/**
 * The WalletConnect library, with its polyfills for phones. Those would also replace the app's `URL` by
 * one with fewer features, so it's restored.
 */
export async function loadSignClient() {
  const { URL, URLSearchParams } = globalThis;
  await import("@walletconnect/react-native-compat");
  for (const [name, value] of Object.entries({ URL, URLSearchParams })) {
    Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
  }
  return (await import("@walletconnect/sign-client")).SignClient;
}
