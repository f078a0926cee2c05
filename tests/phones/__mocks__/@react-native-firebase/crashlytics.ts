/*
 * Records logs and errors instead of reporting them, with a plain string as the instance.
 */
import { jest } from "@jest/globals";

export const getCrashlytics = () => "crashlytics";
export const log = jest.fn();
export const recordError = jest.fn();
export const setCrashlyticsCollectionEnabled = jest.fn(async () => null);
