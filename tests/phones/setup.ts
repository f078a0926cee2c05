import { format } from "node:util";
import { afterAll, afterEach } from "@jest/globals";
import { cleanup, configure } from "@testing-library/react-native/pure";
import { endTimers } from "./endTimers";

// A busy machine may take its time.
configure({ asyncUtilTimeout: 30_000 });

// Errors and warnings fail the test during which they come.
const complaints: string[] = [];
const complain = (...parts: unknown[]) => {
  const lines = format(...parts).split("\n");
  // Of the road that led there, only what is our own tells anything.
  complaints.push(lines.filter((line) => !/^\s+at .*node_modules/.test(line)).join("\n"));
};
Object.assign(console, { error: complain, warn: complain, info() {} });

function expectNoComplaints() {
  const told = complaints.splice(0);
  if (told.length > 0) throw new Error(`Errors and warnings:\n${told.join("\n")}`);
}
afterEach(expectNoComplaints);

// The app draws when it has news, not when a test lets it.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });

// Our own part of the native app.
Object.assign(globalThis.expo.modules ?? {}, { WebTraces: { forgetSites: async () => {} } });

// A phone ends an app; here nobody else does.
afterAll(async () => {
  await cleanup();
  endTimers();
  expectNoComplaints();
});
