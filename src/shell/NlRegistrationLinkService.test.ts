/*
 * Drives the service from the outside: taps go in through openRegistrationPage, and the commands
 * sent to a fake backend and the dispatched navigation come out. All steps share one service, so
 * each expectation depends on the request state that the steps before it left behind.
 */
import { expect, test, vi } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { openRegistrationPage } from "@/core/navigation/loginPages";
import { navigator } from "@/core/navigation/openPage";
import { FakeBackend } from "~tests/FakeBackend";
import { NlRegistrationLinkService } from "./NlRegistrationLinkService";

const rid = "GET_NL_REGISTRATION_LINK";

test("however often players tap, the bank is asked for one link and opens one page", async () => {
  setCurrentFlavor("gildorvan_nl");
  vi.spyOn(navigator, "isReady").mockReturnValue(true);
  const open = vi.spyOn(navigator, "dispatch").mockReturnValue();
  const backend = new FakeBackend();
  const service = new NlRegistrationLinkService(backend, { expectNewcomer: vi.fn() });
  service.start();
  // Advancing by zero milliseconds lets the awaited steps before the request settle, so that
  // takeSent sees what these taps have sent.
  const tap = async (times: number) => {
    for (let tap = 0; tap < times; tap += 1) openRegistrationPage();
    await vi.advanceTimersByTimeAsync(0);
    return backend.takeSent().map(({ command }) => command);
  };
  expect(await tap(2)).toEqual(["get_bluem_token"]);
  expect(await tap(1)).toEqual([]);
  backend.fail(rid);
  expect(await tap(1)).toEqual(["get_bluem_token"]);
  // A reconnect ends the pending request as well: the next tap sends a new one.
  backend.reconnect();
  expect(await tap(1)).toEqual(["get_bluem_token"]);
  expect(open).not.toHaveBeenCalled();
  backend.answer(rid, { details: { Token: "t" } });
  // The same answer a second time must not open a second page.
  backend.answer(rid, { details: { Token: "t" } });
  expect(open).toHaveBeenCalledTimes(1);
  alertQueue.reset();
  await tap(1);
  backend.answer(rid, { details: { Token: "" } });
  expect(alertQueue.alerts).toHaveLength(1);
  expect(open).toHaveBeenCalledTimes(1);
  service.dispose();
  vi.restoreAllMocks();
});
