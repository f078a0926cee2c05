/*
 * Checks the order and timing in which the banners and the first field of the registration appear.
 * A fake backend and a delayed `fetch` stand behind the real page and controllers. The tests move
 * the fake clock by exact steps and read the labels on the screen after each of them.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import type { ContentAudience } from "@/core/content/ContentAudience";
import { pause } from "@/core/time/timers";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BannerService } from "@/features/content/BannerService";
import { BannerGames } from "@/features/content/banners/BannerGames";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { AccountOpening } from "../account/AccountOpening";
import { PersonalIdCheckController } from "../checks/PersonalIdCheckController";
import { RegistrationController } from "../page/RegistrationController";
import * as backButton from "../page/useBackButton";
import { RegistrationPage } from "./RegistrationPage";

// `void` matters: Vitest would take a returned function for a cleanup and call it, and a spy is a
// function.
beforeEach(() => void vi.spyOn(backButton, "useBackButton").mockReturnValue());

/**
 * Set by `open`, so each test has to call that before it ends.
 */
let close: () => void;

afterEach(() => {
  close();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/**
 * An audience that every banner is meant for, and that never reports a change.
 */
const audience = {
  revision: 0,
  player: { id: "" },
  includes: () => true,
  addListener: () => () => undefined,
} as unknown as ContentAudience;

/** Opens a form of two steps, whose banner takes this long. */
function open(delay: number) {
  // Gives one field to each step: "email" to the first, "city" to the second.
  const fields = ["email", "city"].map((key) => [{ type: "string", keys: [key], label: key }]);
  setSiteConfigJson({ registration: fields.map((field) => ({ fields: [field] })) });
  // Every request gets the same answer, a single item with the id 1, once the delay is over.
  vi.stubGlobal("fetch", async () => {
    await pause(delay);
    return Response.json({ data: [{ id: 1 }] });
  });
  const backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(backend, preferences, secureStore);
  const account = new AccountOpening(backend, session, preferences);
  const sms = { askForVerificationCode: vi.fn() };
  const empty = { read: () => undefined, save: () => undefined } as never;
  const controllers = [
    session,
    new RegistrationController(backend, account, sms, () => undefined),
    new PersonalIdCheckController(backend, vi.fn()),
    new BannerService(audience, empty),
    new BannerGames(backend),
  ];
  const { unmount } = renderWith(
    controllers,
    <RegistrationPage name="RegistrationPage" arguments={{ prefilled: {} }} close={vi.fn()} />,
  );
  // The page goes first, so that no mounted component still listens to a disposed controller.
  close = () => {
    unmount();
    for (const controller of controllers) controller.dispose();
  };
}

/** The banners and fields, from top to bottom, after another while. */
async function look(ms: number) {
  // `act` lets React finish the updates that the timers cause before the labels are read.
  await act(() => vi.advanceTimersByTimeAsync(ms));
  // The query returns elements in document order, which is what lets the tests check that the
  // banner stands above the field.
  const things = document.querySelectorAll("[aria-label^=Banner], input");
  return [...things].map((thing) => thing.getAttribute("aria-label"));
}

test("the form waits for the banners above it, so that they don't push it away", async () => {
  open(100);
  expect(await look(99)).toEqual([]);
  // The carousel mounts after the form, in a place as high as itself.
  await look(1);
  expect(await look(1)).toEqual(["Banner 1", "email"]);
});

test("the form waits 0.3 s at most; later banners are there from its next step on", async () => {
  open(2000);
  expect(await look(299)).toEqual([]);
  expect(await look(1)).toEqual(["email"]);
  // The banner's data arrived after 2000 ms, but this step goes on without it: showing it now
  // would push the field down.
  expect(await look(5000)).toEqual(["email"]);
  // The empty email field doesn't hold the player back here, as its configuration asks for nothing
  // more than a string.
  fireEvent.click(screen.getByRole("button", { name: "REGISTRATION.BUTTONS.NEXT" }));
  expect(await look(1000)).toEqual(["Banner 1", "city"]);
});
