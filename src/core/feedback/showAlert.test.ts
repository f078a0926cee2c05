/*
 * Checks which buttons an alert gets, and that `presentAlert` resolves only once the shell renders
 * alerts.
 */
import { expect, test } from "vitest";
import { alertQueue } from "./AlertQueue";
import { type AlertOptions, type AlertSystemAction, presentAlert, showAlert } from "./showAlert";

const button = (label: string): AlertSystemAction => ({ label, style: "cancel" });

// The default "OK" comes before `actions`, and `lastAction` after them. Hiding the default doesn't
// hide a `primaryAction`, as the last row shows.
test.each<[AlertOptions, buttons: string]>([
  [{}, "OK"],
  [{ hideDefaultAction: true }, ""],
  [{ actions: [button("A"), button("B")], lastAction: button("Z") }, "OK A B Z"],
  [{ primaryAction: button("Yes"), hideDefaultAction: true, lastAction: button("No") }, "Yes No"],
])("an alert with %j has the buttons %j", (options, buttons) => {
  showAlert("Title", options);
  const [alert] = alertQueue.alerts;
  expect(alert?.actions.map(({ label }) => label).join(" ")).toBe(buttons);
});

test("alerts shown before the shell has mounted wait for it, in order", async () => {
  const seen: string[] = [];
  showAlert("First", { isError: true });
  const second = { title: "Second", testID: "second", actions: [] };
  presentAlert(second).then(() => seen.push("second"));
  // Lets pending `then` callbacks run; without this pause, the empty list below would prove
  // nothing.
  await Promise.resolve();
  expect(seen).toEqual([]);
  alertQueue.onFrameReady();
  await Promise.resolve();
  expect(seen).toEqual(["second"]);
  // The queue compares by identity, so this must be the very object that was presented. The first
  // alert stays open.
  alertQueue.close(second);
  expect(alertQueue.alerts.map(({ testID }) => testID)).toEqual(["AlertSystem_(isError=true)"]);
});
