/*
 * Keeps one list of Firebase apps, which starts with the default one and grows with each
 * initialization.
 */
import { jest } from "@jest/globals";

interface App {
  readonly name: string;
}

const apps: App[] = [{ name: "[DEFAULT]" }];

export const getApp = jest.fn(() => apps[0]);
export const getApps = jest.fn(() => apps);
export const initializeApp = jest.fn(async (_options: object, name: string) => {
  const app = { name };
  apps.push(app);
  return app;
});
