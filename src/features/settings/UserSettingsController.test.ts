/*
 * Starts controllers on a fake phone and checks what they read from its preferences and write to
 * them. A second controller on the same phone stands for the next start of the app. Language
 * changes and reloads are recorded in one list, which shows their order.
 */
import { expect, test } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { FakePhone } from "~tests/FakePhone";
import { UserSettingsController } from "./UserSettingsController";

/**
 * Never emptied between tests: a second test that changes the language would find these entries
 * too.
 */
const calls: string[] = [];
const language = { setAppLanguage: async (key: string) => void calls.push(key) };
const reloadAll = () => void calls.push("ask anew");

function start(phone: FakePhone) {
  const controller = new UserSettingsController(phone.preferences, language, reloadAll);
  controller.start();
  return controller;
}

const usual = { oddsMode: 0, cashOutMode: 0, langCode: "en", oddsFormat: 0 };

// The brand decides the initial odds format. A stored "1" is text, not an integer, so it falls
// back to 0 while the valid language beside it is kept.
test.each([
  ["rivolo", undefined, usual],
  ["rivolo_ca", undefined, { ...usual, oddsFormat: 2 }],
  ["rivolo", '{"odds_mode":1}', { ...usual, oddsMode: 1 }],
  ["rivolo", '{"odds_mode":"1","lang_code":"de"}', { ...usual, langCode: "de" }],
  ["rivolo", "no longer JSON", usual],
])("%s finds %j on the phone", (brand, stored, settings) => {
  setCurrentFlavor(brand);
  const phone = new FakePhone();
  if (stored) phone.preferences.save("USER_SETTINGS", stored);
  expect(start(phone).settings).toEqual(settings);
});

test("each choice lasts beyond the end of the app and leaves the others alone", async () => {
  const phone = new FakePhone();
  const first = start(phone);
  first.setOddsFormat(1);
  // The odds format has a key of its own, so the other settings aren't stored yet.
  expect(phone.preferences.has("USER_SETTINGS")).toBe(false);
  first.setOddsMode(2);
  first.setCashOutMode(1);
  // Both choices are saved before either call resumes. The first then finds "de_DE" instead of its
  // own language and skips the reload, so there's only one.
  await Promise.all([first.setLanguage("it_IT"), first.setLanguage("de_DE")]);
  expect(calls).toEqual(["it_IT", "de_DE", "ask anew"]);
  expect(start(phone).settings).toEqual({
    oddsMode: 2,
    cashOutMode: 1,
    langCode: "de_DE",
    oddsFormat: 1,
  });
});

test("a site that no longer offers news of won bets forgets the choice", () => {
  const offer = (visible: boolean) =>
    setSiteConfigJson({ features: { dud_win_notifications: { visible, defaultValue: true } } });
  const phone = new FakePhone();
  const isOn = () => start(phone).dudWinNotification.enabled;
  offer(true);
  expect(isOn()).toBe(true);
  // Starting while the setting isn't offered stores false. That's why the default of true no
  // longer applies once it's offered again.
  offer(false);
  expect(isOn()).toBe(false);
  offer(true);
  expect(isOn()).toBe(false);
});
