/*
 * Checks that a signed text leads back to the address of the wallet that signed it: once against a
 * fixed key, address and signature, and once by signing several texts on the spot.
 */
import { expect, test } from "vitest";
import { addressOf, findSigner, keyOf, personalSign } from "./personalSign";

test("a signature made by another wallet leads to its address", () => {
  const key = 0x4c0883a69102937d6231471b5dbb6204fe5129617082792ae468d01a3f362318n;
  const address = "0x2c7536e3605d9c16a7a3d7b1898e529396a65c23";
  const signature =
    "0xb91467e570a6466aa9e9876cbcd013baba02900b8979d43fe208a4a4f339f5fd" +
    "6007e74cd82e037b800186422fc2da167c747ef045e5d18a5f5d4300f8e1a0291c";
  expect(addressOf(key)).toBe(address);
  expect(findSigner("Some data", signature)).toBe(address);
  expect(findSigner("Some date", signature)).not.toBe(address);
});

test("what our wallet signs leads to it, whatever the text", () => {
  const key = keyOf("demo");
  // Covers the empty text, line breaks and letters that take more than one byte in UTF-8.
  for (const text of ["", "a\n\nb", "لك", "1", "2", "3"]) {
    expect(findSigner(text, personalSign(text, key))).toBe(addressOf(key));
  }
});
