import { format } from "node:util";
import { afterAll, afterEach } from "@jest/globals";
import { cleanup, configure } from "@testing-library/react-native/pure";
import { endTimers } from "./endTimers";

// A high timeout, for busy machines.
configure({ asyncUtilTimeout: 30_000 });

// Errors and warnings in the console fail the current test.
const complaints: string[] = [];
const complain = (...parts: unknown[]) => {
  const lines = format(...parts).split("\n");
  // Leaves our own code in the stack trace.
  complaints.push(lines.filter((line) => !/^\s+at .*node_modules/.test(line)).join("\n"));
};
Object.assign(console, { error: complain, warn: complain, info() {} });

function expectNoComplaints() {
  const told = complaints.splice(0);
  if (told.length > 0) throw new Error(`Errors and warnings:\n${told.join("\n")}`);
}
afterEach(expectNoComplaints);

// The app re-renders by itself, without `act`.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });

// A mock of our own native module.
Object.assign(globalThis.expo.modules ?? {}, { WebTraces: { forgetSites: async () => {} } });

// Unmounts the app, which on a phone ends with its process.
afterAll(async () => {
  await cleanup();
  endTimers();
  expectNoComplaints();
});
