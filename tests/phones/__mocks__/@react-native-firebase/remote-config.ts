/*
 * Fetching always succeeds but brings no values, and each call for a config makes a new object.
 */
import { jest } from "@jest/globals";

interface Config {
  readonly app: { readonly name: string };
  settings: object;
}

export const getRemoteConfig = jest.fn((app: Config["app"]): Config => ({ app, settings: {} }));
export const fetchAndActivate = jest.fn(async () => true);
export const getAll = jest.fn((_config: Config): Record<string, { asString(): string }> => ({}));
