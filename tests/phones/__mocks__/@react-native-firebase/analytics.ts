/*
 * Records the analytics calls and sends nothing; the instance is a plain string that tests can
 * compare.
 */
import { jest } from "@jest/globals";

export const getAnalytics = () => "analytics";
export const logEvent = jest.fn();
export const setUserId = jest.fn(async () => undefined);
export const setUserProperties = jest.fn(async () => undefined);
