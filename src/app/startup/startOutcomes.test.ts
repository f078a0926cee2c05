/*
 * Checks the alerts of a start that can't go on: what the button of each one does, and when a
 * return to the app leads to another try. Spies stand in for leaving the app, opening links and
 * watching its visibility, so the tests can record deeds and play the returns themselves.
 */
import { afterEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import * as exits from "@/core/platform/exitApp";
import * as links from "@/core/platform/openExternalUrl";
import * as visibility from "@/core/platform/watchAppVisibility";
import { showStartAlert, tellObstacles } from "./startOutcomes";

afterEach(() => void vi.restoreAllMocks());

test.each([
  ["maintenance", "https://status.example", "open https://status.example", true],
  ["maintenance", "", "exit", true],
  ["closed", "", "exit", true],
  ["country blocked", "", "exit", true],
  ["not verified", "", "retry", false],
] as const)(
  "%s with the link %j: the button does %j, the alert stays: %j",
  (obstacle, link, deed, stays) => {
    // Has to be set before the alert is shown, since the maintenance alert picks its label and its
    // action from the link at that moment.
    setSiteConfigJson({ maintenance_mode: { android: { enabled: true, link } } });
    const deeds: string[] = [];
    vi.spyOn(exits, "exitApp").mockImplementation(() => deeds.push("exit"));
    vi.spyOn(links, "openExternalUrl").mockImplementation((url) => deeds.push(`open ${url}`));
    showStartAlert(obstacle, () => deeds.push("retry"));
    const [button, another] = alertQueue.alerts[0]?.actions ?? [];
    button?.onPressed?.();
    // An alert closes on a tap unless `closesDialog` is false. The "not verified" alert leaves it
    // out, so its row expects false. The undefined at the end means that there's no second button.
    expect([deeds, button?.closesDialog === false, another]).toEqual([[deed], stays, undefined]);
  },
);

test("whoever comes back to the app needn't end it to see that the site is open again", () => {
  const retry = vi.fn();
  const stopWatching = vi.fn();
  const watch = vi.spyOn(visibility, "watchAppVisibility").mockReturnValue(stopWatching);
  const close = showStartAlert("maintenance", retry);
  const [show] = watch.mock.lastCall ?? [];
  // Being visible without having been hidden before is no return, so this starts no retry. Only
  // the false and the true after it make one.
  show?.(true);
  show?.(false);
  expect(retry).not.toHaveBeenCalled();
  show?.(true);
  // The alert stays until the retry has an outcome.
  expect([retry.mock.calls.length, alertQueue.alerts.length]).toEqual([1, 1]);
  close();
  expect([stopWatching.mock.calls.length, alertQueue.alerts.length]).toEqual([1, 0]);
});

test("an alert that is still true stays, and leads to one retry at a time", () => {
  const retry = vi.fn();
  const watch = vi.spyOn(visibility, "watchAppVisibility").mockReturnValue(() => undefined);
  const tell = tellObstacles(retry);
  tell("maintenance");
  const [alert] = alertQueue.alerts;
  const [show] = watch.mock.lastCall ?? [];
  const comeBack = () => {
    show?.(false);
    show?.(true);
  };
  comeBack();
  // The first return used up the retry, and it's allowed again only when `tell` reports an
  // outcome. So two returns give one call here, and the third, after `tell`, makes it two.
  comeBack();
  expect(retry).toHaveBeenCalledTimes(1);
  tell("maintenance");
  expect(alertQueue.alerts[0]).toBe(alert);
  comeBack();
  expect(retry).toHaveBeenCalledTimes(2);
  // No obstacle means that the start got through, which closes the alert.
  tell();
  expect(alertQueue.alerts).toEqual([]);
});
