/*
 * Checks where the link in the consent text of the KYC page leads. Each row puts its target into
 * the text, renders the page with fakes, taps the link and compares what opened, in the app and in
 * the browser, with the expected list.
 */
import { fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { setTexts } from "@/core/localization/translate";
import * as outside from "@/core/platform/openExternalUrl";
import { UserSessionController } from "@/features/auth/UserSessionController";
import * as exit from "@/features/verification/gate/components/LogOutButton";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { KycProcessController } from "../kyc/KycProcessController";
import * as backButton from "../page/useBackButton";
import { KycProcessPage } from "./KycProcessPage";

const terms = ["InformationPage terms"];

// The last row is an app link to somewhere else. It has no part after "information", so the whole
// link ends up as the slug of an information page, and the deposit page stays closed.
test.each([
  ["terms", terms],
  ["dud://app/information/terms", terms],
  ["https://law.test/terms", ["browser https://law.test/terms"]],
  [
    "https://www.brand.test/information/terms",
    ["browser https://www.brand.test/information/terms"],
  ],
  ["dud://app/wallet/deposit/", ["InformationPage dud://app/wallet/deposit/"]],
])("who is asked to agree to {%s} can read it, and gets nowhere else", (target, seen) => {
  // The outer braces belong to the link syntax of the text, the inner ones to the template string:
  // "terms" gives "[terms]{terms}".
  setTexts({ KYC_PROCESS: { PAGE: { CONSENTMENT: `You agree to the [terms]{${target}}.` } } });
  vi.spyOn(backButton, "useBackButton").mockReturnValue();
  vi.spyOn(exit, "LogOutButton").mockReturnValue(null as never);
  const left = vi.spyOn(outside, "openExternalUrl").mockImplementation(() => {});
  const { opened } = watchPages();
  const backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(backend, preferences, secureStore);
  renderWith(
    [session, new KycProcessController(backend)],
    <KycProcessPage name="KycProcessPage" arguments={undefined} close={() => {}} />,
  );
  fireEvent.click(screen.getByText("terms"));
  // Pages and browser calls go into one list, so a target that opened both, or something extra,
  // would fail too.
  expect([
    ...opened.map(({ name, arguments: page }) => `${name} ${(page as { slug: string }).slug}`),
    ...left.mock.calls.map(([url]) => `browser ${url}`),
  ]).toEqual(seen);
  vi.restoreAllMocks();
  setTexts();
});
