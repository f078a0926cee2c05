import { expect, jest, test } from "@jest/globals";
import { loadSignClient } from "./loadSignClient";

// The real library would keep the test process running.
jest.mock("@walletconnect/sign-client", () => ({ SignClient: "the library" }));

test("keeps the app's `URL` in spite of the WalletConnect polyfills", async () => {
  const { URL } = globalThis;
  expect(await loadSignClient()).toBe("the library");
  expect(globalThis.URL).toBe(URL);
});
