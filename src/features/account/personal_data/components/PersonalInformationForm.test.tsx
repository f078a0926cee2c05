/*
 * Checks the form's two notes on locked fields against a real controller fed by a fake backend and
 * player. Edits go straight into the form model and profile changes come through the player, so
 * the test covers the path from the session to the text on screen.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { setTexts } from "@/core/localization/translate";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { ProfileEditController } from "../ProfileEditController";
import { PersonalInformationForm } from "./PersonalInformationForm";

const fillable = { enabled: true, fillable: true };

// The city may be edited again and again, so changing it gives no warning. The empty IBAN can be
// filled only once, so typing it does, until the profile itself contains it.
test("players read what saving will lock, and who corrects what is locked", () => {
  const { opened } = watchPages();
  const values = { first_name: fillable, city: { enabled: true, editable: true }, iban: fillable };
  setSiteConfigJson({
    options: { user_profile_settings: { personal_information: { enabled: true, values } } },
  });
  const texts = { LOCKS: "For good: {fields}", LOCKED: "[Support]{support}", IBAN: "IBAN" };
  setTexts({ USER: { USER_PAGE: { PERSONAL_INFORMATION: texts } } });
  const player = new FakePlayer();
  const controller = new ProfileEditController(
    new FakeBackend(),
    Object.assign(player, { childRegions: new Map(), reloadPersonalData: () => {} }),
    { runWithActionConfirmation: (action) => action() },
    () => undefined,
  );
  // Must come before load: the controller builds its rows on the session's events, and the form
  // read below would otherwise be undefined.
  controller.start();
  player.load({ first_name: "Ann" });
  const form = controller.rows!;
  renderWith(
    [controller],
    <PersonalInformationForm form={form} passwordInput={null} onSubmitted={() => undefined} />,
  );
  const type = (key: string, text: string) =>
    act(() => form.type(form.rows.find((row) => row.key === key)!, text));
  // Yields undefined if the warning isn't shown, as queryByText returns null where getByText would
  // throw.
  const findWarning = () => screen.queryByText(/^For good/)?.textContent;
  type("city", "Kiel");
  expect(findWarning()).toBeUndefined();
  type("iban", "DE02");
  expect(findWarning()).toBe("For good: IBAN");
  // Stands for a stored save: the profile now has the same IBAN as the field, so nothing is left
  // to lock.
  act(() => player.change({ iban: "DE02" }));
  expect(findWarning()).toBeUndefined();
  // One link for all locked rows.
  fireEvent.click(screen.getByRole("link"));
  // Two rows are locked by now, the first name and the IBAN. The click above would already fail
  // with a second link, as getByRole accepts only one match.
  expect(opened.map(({ name }) => name)).toEqual(["InformationPage"]);
  controller.dispose();
});
