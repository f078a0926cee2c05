import { expect, test, vi } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { openRegistrationPage } from "@/core/navigation/loginPages";
import { FakeBackend } from "~tests/FakeBackend";
import { NlRegistrationLinkService } from "./NlRegistrationLinkService";

test("however often players tap, the bank is asked for one link at a time", async () => {
  setCurrentFlavor("gildorvan_nl");
  const backend = new FakeBackend();
  const service = new NlRegistrationLinkService(backend);
  service.start();
  const tap = async (times: number) => {
    for (let tap = 0; tap < times; tap += 1) openRegistrationPage();
    await vi.advanceTimersByTimeAsync(0);
    return backend.takeSent().map(({ command }) => command);
  };
  expect(await tap(2)).toEqual(["get_bluem_token"]);
  expect(await tap(1)).toEqual([]);
  backend.fail("GET_NL_REGISTRATION_LINK");
  expect(await tap(1)).toEqual(["get_bluem_token"]);
  backend.reconnect();
  expect(await tap(1)).toEqual(["get_bluem_token"]);
  service.dispose();
});
