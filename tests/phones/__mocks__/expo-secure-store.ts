/*
 * Keeps secrets in memory for as long as the module lives, so tests can read what the app has
 * stored. A missing key gives null.
 */
import { jest } from "@jest/globals";

const secrets = new Map<string, string>();

export const WHEN_UNLOCKED_THIS_DEVICE_ONLY = 1;
export const canUseBiometricAuthentication = jest.fn(() => true);
export const getItemAsync = jest.fn(async (key: string) => secrets.get(key) ?? null);
export const setItemAsync = jest.fn(async (key: string, secret: string) => {
  secrets.set(key, secret);
});
export const deleteItemAsync = jest.fn(async (key: string) => void secrets.delete(key));
