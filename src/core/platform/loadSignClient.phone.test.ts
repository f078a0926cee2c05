import { expect, jest, test } from "@jest/globals";
import { loadSignClient } from "./loadSignClient";

// It keeps the test's process from ending.
jest.mock("@walletconnect/sign-client", () => ({ SignClient: "the library" }));

test("the app's own addresses outlive what the wallets' library brings along", async () => {
  const { URL } = globalThis;
  expect(await loadSignClient()).toBe("the library");
  expect(globalThis.URL).toBe(URL);
});
