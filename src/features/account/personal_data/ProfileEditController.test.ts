/*
 * Tests the editing of personal data, from the rules for single rows to the commands that reach
 * the backend. `open` connects a `ProfileEditController` to a fake backend and a fake player; the
 * tests then type, save and answer requests by hand, and compare commands, alerts and states. Site
 * rules, partner settings and the brand are shared by the whole module, so a test sets them before
 * it builds any rows. Time is moved by hand with Vitest's timers, which makes the pause before a
 * profile reload exact.
 */
import { expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { defaultPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import type { JsonObject } from "@/core/backend/protocol";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { countryOptionTable } from "@/core/forms/countryOptions";
import { setTexts } from "@/core/localization/translate";
import { readUserProfile } from "@/features/auth/UserProfile";
import { channelTo } from "~tests/channelTo";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { World } from "../../../../sandbox/World";
import { buildPersonalInfoRows } from "./buildPersonalInfoRows";
import { isMissing } from "./PersonalInfoRow";
import { ProfileEditController } from "./ProfileEditController";

/**
 * The mocks only count the reloads. New profile data comes when a test calls `load` or `change`,
 * which lets it look at the state in between.
 */
class Player extends FakePlayer {
  readonly childRegions = new Map<string, string>();
  override readonly reloadUserInfo = vi.fn();
  override readonly reloadPersonalData = vi.fn();
}

const setRules = (values: JsonObject) =>
  setSiteConfigJson({
    options: { user_profile_settings: { personal_information: { enabled: true, values } } },
  });

/**
 * Starts the controller before the profile is loaded, so `rows` is there once this returns. The
 * confirmation step runs its action at once, so that a save goes on within the same call.
 */
function open(profile: JsonObject = {}, backend = new FakeBackend()) {
  const player = new Player();
  const controller = new ProfileEditController(
    backend,
    player,
    { runWithActionConfirmation: (action) => action() },
    () => undefined,
  );
  controller.start();
  player.load(profile);
  // Searches afresh on each call, since the rows are rebuilt when the profile changes, and a row
  // kept from before would have the old value and action.
  const find = (title: string) =>
    controller.rows!.rows.find((row) => row.title.endsWith(`.${title}`))!;
  // Taking the commands also removes them, so each call returns only those sent since the last
  // one.
  const params = () => backend.takeSent().map(({ command, params }) => [command, params]);
  // Unlike the commands, the alerts stay in the queue, so a later call lists the earlier ones
  // again.
  const alerts = () => alertQueue.alerts.map(({ title, subtitle = "" }) => `${title}|${subtitle}`);
  return { backend, player, controller, find, params, alerts };
}

const on = { enabled: true, editable: true, verification: true };

test("who corrects a mistyped address gets the code there, whatever becomes of the phone's", () => {
  setRules({ email: on, phone: on });
  setPartnerConfig({ ...defaultPartnerConfig, verificationChannelTypes: [1, 2] });
  const { backend, player, controller, find, params, alerts } = open({ email: "a@b.test" });
  const { email, phone } = controller;
  find("PHONE").action?.run("4915");
  find("EMAIL").action?.run("an@b.test");
  // `sendCode` trims the spaces, and the new request takes over the slot of the one to the
  // mistyped address.
  find("EMAIL").action?.run(" ann@b.test ");
  const code = { action_type: 20, channel_type: 2, phone_number: "" };
  expect(params()).toEqual([
    [
      "send_verification_code",
      { action_type: 17, channel_type: 1, phone_number: "4915", email: "" },
    ],
    ["send_verification_code", { ...code, email: "an@b.test" }],
    ["send_verification_code", { ...code, email: "ann@b.test" }],
  ]);
  // The answers arrive in the order of the requests. The third request has cancelled the second.
  backend.refuse("SEND_VERIFICATION_CODE", "1", "No such number.");
  // A refused code still leads to "codeSent", so that the player can enter an earlier one. Only
  // `isSent` tells the difference.
  expect([phone.state, phone.isSent, email.state]).toEqual(["codeSent", false, "codeSentLoading"]);
  // The phone's request was the first with this name and the mistyped address had the second, so
  // the corrected address has the third.
  backend.answer("SEND_VERIFICATION_CODE_3");
  expect([email.state, email.isSent]).toEqual(["codeSent", true]);
  expect(alerts()).toEqual([
    "PERSONAL_INFORMATION.EMAIL.VERIFICATION.ERROR.TITLE|No such number.",
    expect.stringMatching(/GET_CODE.SUCCESS.TITLE\|.* ann@b.test$/),
  ]);

  // "12a" isn't all digits and sends nothing. "000123" passes and goes out as the number 123,
  // without its zeros.
  email.verifyCode("12a");
  email.verifyCode("000123");
  expect(params()).toEqual([["verify_email", { verification_code: 123 }]]);
  backend.refuse("VERIFY_EMAIL", "1", "Wrong code.");
  // A wrong code leads back to "codeSent", where another one can be entered.
  expect(email.state).toBe("codeSent");
  email.verifyCode("123456");
  backend.answer("VERIFY_EMAIL");
  expect([email.state, phone.state, player.reloadUserInfo.mock.calls.length]).toEqual([
    "codeVerified",
    "codeSent",
    0,
  ]);
  // The reload waits for `refreshPause`, 1000 ms after the backend has accepted the code. That is
  // why the count above is still 0.
  vi.advanceTimersByTime(1000);
  expect(player.reloadUserInfo).toHaveBeenCalledTimes(1);
  controller.dispose();
});

// The cases cover the order of the rules. `fillable` beats `editable` once there is a value, a
// text of spaces counts as missing, and a row that is switched off keeps its editor but is never
// missing.
test.each<[what: string, rule: JsonObject, city: string, canEdit: boolean, missing: boolean]>([
  ["only shown", {}, "", false, false],
  ["editable", { editable: true }, "Kiel", true, false],
  ["to be filled in", { fillable: true }, "", true, true],
  ["filled in", { fillable: true, editable: true }, "Kiel", false, false],
  ["blank", { editable: true }, "  ", true, true],
  ["switched off", { enabled: false, editable: true }, "", true, false],
])("a row that is %s", (_, rule, city, canEdit, missing) => {
  // The rule is spread last, so that the case "switched off" can override `enabled`.
  setRules({ city: { enabled: true, ...rule } });
  const rows = buildPersonalInfoRows({ profile: readUserProfile({ city }) });
  const row = rows.find(({ key }) => key === "city")!;
  expect([row.editor !== undefined, isMissing(row)]).toEqual([canEdit, missing]);
});

test("what has no name here is shown as the backend has it, and counts", () => {
  setTexts({ USER: { GENDER_NAME: { F: "Female" } } });
  setRules({ province: on, gender: on });
  const read = (gender: string, regions?: ReadonlyMap<string, string>) =>
    buildPersonalInfoRows({ profile: readUserProfile({ province: "12", gender }), regions })
      .filter(({ enabled }) => enabled)
      .map((row) => [row.display ?? row.value, isMissing(row)]);
  // There is no text for the gender X and no map of regions, so both rows fall back to the raw
  // value. Neither is missing, as that depends on the value and not on its name.
  expect(read("X")).toEqual([
    ["X", false],
    ["12", false],
  ]);
  expect(read("F", new Map([["12", "Rome"]])).flat()).toEqual(["Female", false, "Rome", false]);
});

test("the profile names countries, and offers them, that newcomers can't choose any more", () => {
  setRules({ country: on });
  const rows = buildPersonalInfoRows({ profile: readUserProfile({ country_code: "SU" }) });
  const { display, editor } = rows.find(({ key }) => key === "countryCode")!;
  expect(display).toBe("REGISTRATION.COUNTRY.SU");
  expect(editor?.options.map(({ code }) => code)).toContain("SU");
  // Keeps the test meaningful: if the registration offered this country too, the line above would
  // show no difference between the two lists.
  expect(countryOptionTable.has("SU")).toBe(false);
});

test("each brand has its own rules, and nothing is sent while one is broken", () => {
  // Has to come before `open`, because the validators take over the brand's strictness when the
  // rows get their editors.
  setCurrentFlavor("nolbertiva_pl");
  setRules({ iban: on, passport_number: on, email: on, snn: on, pesel: on, person_status: on });
  const { controller, find, params } = open({ personal_id: "1", client_pep_status: 8 });
  const form = controller.rows!;
  // Types a text, tries to save, and returns whether the row passed. After a failure it types the
  // saved value again, which drops the edit; otherwise the invalid row would also block the saves
  // of the following calls.
  const judge = (title: string, text: string) => {
    form.type(find(title), text);
    controller.saveProfile();
    const isValid = form.isValid(find(title));
    if (!isValid) form.type(find(title), find(title).value);
    return isValid;
  };
  const iban = `PL${"1".repeat(26)}`;
  // "DE12" lacks the PL and the 26 digits. The passport number has nine characters, but one of
  // them is a space.
  expect([judge("IBAN", "DE12"), judge("PASSPORT_NUMBER", "AB 345678")]).toEqual([false, false]);
  expect([judge("EMAIL", "ann@"), judge("POLIT_EXPOSED_PERSON", "")]).toEqual([false, false]);
  expect(params()).toEqual([]);
  // Two rows are edited, yet the command below has a single `personal_id`, "3". In
  // `changedUserInfo` a later row overwrites an earlier one with the same backend name.
  form.type(find("SNN"), "2");
  form.type(find("PESEL"), "3");
  form.type(find("EMAIL"), "ann@t-online.de");
  form.setPassword("secret");
  expect(judge("IBAN", iban)).toBe(true);
  expect(params()).toEqual([
    [
      "update_user",
      { user_info: { email: "ann@t-online.de", personal_id: "3", iban, password: "secret" } },
    ],
  ]);
  controller.dispose();
});

test("a right code counts, even if the player has asked for another one meanwhile", () => {
  const { backend, player, controller } = open();
  const { email } = controller;
  controller.sendEmailCode("a@b.test");
  backend.answer("SEND_VERIFICATION_CODE");
  email.verifyCode("123456");
  controller.sendEmailCode();
  // The state is "codeSentLoading" by now, but a right code leads to "codeVerified" from any
  // state. It also cancels the request for another code, so the refusal in the next line has no
  // effect.
  backend.answer("VERIFY_EMAIL");
  backend.refuse("SEND_VERIFICATION_CODE", "1", "It's yours already.");
  vi.advanceTimersByTime(1000);
  expect([email.state, player.reloadUserInfo.mock.calls.length]).toEqual(["codeVerified", 1]);
  // One alert for the sent code and one for the verified address, but none for the refusal.
  expect(alertQueue.alerts).toHaveLength(2);
  controller.dispose();
});

// The backend returns the proved address in lower case. A text that still equals the one sent for
// verification gives way to the profile's spelling, while one typed since then stays as an unsaved
// edit.
test.each([
  ["Ann@b.test", "ann@b.test"],
  ["bea@b.test", "bea@b.test"],
  ["bea@", "bea@"],
])("once a contact is proved, %s, which the player typed meanwhile, reads %s", (typed, shown) => {
  setRules({ email: on });
  setPartnerConfig({ ...defaultPartnerConfig, verificationChannelTypes: [2] });
  const { backend, player, controller, find, alerts } = open({ email: "an@b.test" });
  const form = controller.rows!;
  form.type(find("EMAIL"), "Ann@b.test");
  find("EMAIL").action?.run("Ann@b.test");
  backend.answer("SEND_VERIFICATION_CODE");
  controller.email.verifyCode("123456");
  form.type(find("EMAIL"), typed);
  // Marks "bea@" as wrong. The mark has to be gone once the row loses its verify button, which is
  // why `allValid` is true for all three cases.
  form.validate([find("EMAIL")]);
  backend.answer("VERIFY_EMAIL");
  player.change({ email: "ann@b.test", is_email_verified: true });
  expect(form.textOf(find("EMAIL"))).toBe(shown);
  expect([form.anyChanged, form.allValid]).toEqual([shown !== "ann@b.test", true]);
  expect(alerts().at(-1)).toMatch(/CHANGE_EMAIL.SUCCESS/);
  controller.dispose();
});

test("an address to which no code can go keeps nobody from saving the rest", () => {
  setRules({ email: on, city: on });
  setPartnerConfig({ ...defaultPartnerConfig, verificationChannelTypes: [2] });
  const { controller, find } = open();
  const form = controller.rows!;
  form.type(find("CITY"), "Kiel");
  // The empty address fails its own check, but `allValid` skips rows with an action. The change
  // that counts is the city.
  expect([form.validate([find("EMAIL")]), form.anyChanged, form.allValid]).toEqual([
    false,
    true,
    true,
  ]);
  controller.dispose();
});

test("a Telegram id is saved by itself, and the player hears if it wasn't", () => {
  setRules({ telegram_id: on });
  const { backend, player, controller, find, params, alerts } = open();
  const stopWatching = controller.watch();
  expect(controller.isReady).toBe(false);
  backend.refuse("GET_CLIENT_INFO");
  // A refusal also ends the waiting, so the page can open, with this row switched off.
  expect([controller.isReady, find("TELEGRAM_ID").enabled]).toEqual([true, false]);
  player.load();
  backend.answer("GET_CLIENT_INFO", { details: { TelegramId: "@old" } });
  expect([controller.isReady, find("TELEGRAM_ID").value]).toEqual([true, "@old"]);
  controller.rows!.type(find("TELEGRAM_ID"), "@new");
  // The row has a button of its own, so its edit doesn't count for the common save.
  expect(controller.rows!.anyChanged).toBe(false);
  // Discards the commands so far, so that the next check sees only the one from the button.
  params();
  find("TELEGRAM_ID").action?.run("@new");
  expect(params()).toEqual([["update_client_info", { telegram_id: "@new" }]]);
  backend.refuse("UPDATE_TELEGRAM_ID", "1", "Not now.");
  expect([alerts(), controller.isSavingTelegramId]).toEqual([
    ["USER.USER_ALERTS.ERROR_TITLE|Not now."],
    false,
  ]);
  stopWatching();
  controller.dispose();
});

test("nothing of one player is there for the next", () => {
  setRules({ city: on });
  const { backend, player, controller, find, params } = open({ city: "Kiel" });
  controller.rows!.type(find("CITY"), "Bonn");
  controller.rows!.setPassword("secret");
  controller.saveProfile();
  // Logs out while the save is still running. Its answer comes only after the next player's
  // profile has loaded, and must neither show an alert nor bring back "Bonn".
  player.forget();
  expect([controller.rows, controller.isSaving]).toEqual([undefined, false]);
  player.load({ city: "Rome" });
  params();
  backend.answer("UPDATE_USER_PROVIDER");
  const { rows } = controller;
  expect([rows!.textOf(find("CITY")), rows!.password, alertQueue.alerts]).toEqual(["Rome", "", []]);
  controller.dispose();
});

test("what players type here stays between the form and the backend", async () => {
  // Silences the console and records its lines, which are searched together with the network log
  // below.
  const lines = vi.spyOn(console, "info").mockImplementation(() => undefined);
  const world = new World();
  const log = new NetworkLog();
  const socket = new CorvexSocket(channelTo(world), "uid", log);
  socket.init();
  await vi.advanceTimersByTimeAsync(10);
  setRules({ iban: on, snn: on, phone: on, email: on, passport_number: on });
  const player = new Player();
  const controller = new ProfileEditController(
    socket,
    player,
    { runWithActionConfirmation: (action) => action() },
    () => socket.session,
  );
  controller.start();
  player.load();
  const form = controller.rows!;
  // The address has to be well-formed, since a single invalid row would stop the whole save and
  // leave nothing to look for.
  for (const row of form.rows.filter(({ editor }) => editor)) {
    form.type(row, row.key === "email" ? "marked7@b.test" : "marked7");
  }
  form.setPassword("marked7");
  controller.saveProfile();
  controller.sendEmailCode("marked7@b.test");
  // A code has to consist of digits, so it needs a marker of its own.
  controller.email.verifyCode("7777777");
  await vi.advanceTimersByTimeAsync(10);
  const left = JSON.stringify([log.entries, lines.mock.calls]);
  // Proves that both commands were logged. Without this, the last check would also pass on an
  // empty log.
  expect(left).toContain("update_user");
  expect(left).toContain("verify_email");
  expect(left).not.toMatch(/marked7|7777777/);
  controller.dispose();
  socket.dispose();
  vi.runOnlyPendingTimers();
});
