/*
 * All trackers share the one exported mock, so tests see every event in one place.
 */
import { jest } from "@jest/globals";

export const trackSelfDescribingEvent = jest.fn();
export const newTracker = jest.fn(async () => ({ trackSelfDescribingEvent }));
