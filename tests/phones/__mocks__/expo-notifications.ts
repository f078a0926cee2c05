/*
 * Grants the notification permission at once, without a prompt, and creates no channel: the answer
 * is null, which the library's type allows.
 */
import { jest } from "@jest/globals";

type Library = typeof import("expo-notifications");

export enum AndroidImportance {
  MAX = 7,
}

export const getPermissionsAsync = jest.fn(async () => ({ granted: true }));
export const requestPermissionsAsync = jest.fn(async () => ({ granted: true }));
export const setNotificationChannelAsync = jest.fn<Library["setNotificationChannelAsync"]>(
  async () => null,
);
