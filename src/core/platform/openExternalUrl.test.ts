/*
 * Checks which addresses reach the system by counting the calls of a faked Linking.openURL.
 */
import { Linking } from "react-native";
import { expect, test, vi } from "vitest";
import { openExternalUrl } from "./openExternalUrl";

// URL parsing drops the leading space and the line break and lowercases the scheme, so "
// Java\nScript:" is still recognised as "javascript:".
test.each([
  ["https://bank.test/pay", 1],
  ["bankapp://pay?id=1", 1],
  ["tel:123", 1],
  [" Java\nScript:alert(1)", 0],
  ["data:text/html,<script>alert(1)</script>", 0],
  ["FILE:///data/user/0/notes", 0],
  ["content://contacts/people", 0],
])("%j opens outside: %i", (url, times) => {
  const open = vi.spyOn(Linking, "openURL").mockResolvedValue(true);
  openExternalUrl(url);
  expect(open).toHaveBeenCalledTimes(times);
  open.mockRestore();
});
