/*
 * Runs the whole app's services against a simulated network, one brand at a time, and takes one
 * new player through registration, logout and a second login. Each run builds its own world and
 * service locator, because the brand, the site settings and the stubbed globals have to be in
 * place before the services are made. The helpers fill in whatever step the form shows and choose
 * the login name that suits the brand. Time moves only through `pass`, so every action is followed
 * by one before its result is checked.
 */
import { afterEach, expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { loginValues } from "@/core/brand/loginValues";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { StartupLog } from "@/core/diagnostics/StartupLog";
import type { FormFieldState } from "@/core/forms/FormFieldState";
import { PhoneFieldState } from "@/core/forms/PhoneFieldState";
import { currentUserId } from "@/core/session/currentUserId";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { AccountOpening } from "@/features/registration/account/AccountOpening";
import { RegistrationController } from "@/features/registration/page/RegistrationController";
import { takeFormOfBrand } from "../../sandbox/features/registration/forms";
import { messagesTo } from "../../sandbox/features/registration/messages";
import { World } from "../../sandbox/World";
import { networkOf } from "../../tests/phones/network";
import { configureServiceLocator } from "./configureServiceLocator";
import { RootControllers } from "./RootControllers";
import { rootTable } from "./rootTable";

const password = "Password1";

/** A new player's data by field name, for the registration forms of all brands. */
const newcomer: Readonly<Record<string, string>> = {
  email: "anna@post.example ",
  email2: "anna@post.example",
  password,
  username: "anna",
  phone: "512345678",
  first_name: "Anna",
  last_name: "Kestrin",
  city: "Lima",
  address: "Mill Lane 7",
  zip_code: "00-238",
  birth_date: "1990-05-17",
  doc_number: "ZZ1234567",
  doc_expiration_date: "2035-01-01",
  occupation: "Baker",
  birth_region: "Lyon",
  max_day_deposit: "50",
  max_month_deposit: "500",
  max_session_duration_daily: "2",
};

const personalNumbers: Readonly<Record<string, string>> = {
  cnp: "1900101410011",
  pesel: "90051712344",
  cpf: "12345678909",
};

const pass = () => vi.advanceTimersByTimeAsync(1000);

/**
 * Chooses the value by field type first, then by the field's first key, so a `pesel` field gets
 * 90051712344 whatever its key is. A field with neither takes its first option, if it has any, and
 * otherwise stays as it is.
 */
function fillIn(field: FormFieldState) {
  const { keys, settings } = field.definition;
  const known = personalNumbers[settings.type] ?? newcomer[keys[0] ?? ""];
  // Checkboxes come before the test for an existing value, so they get ticked even when they
  // already hold one. Other fields that are locked or filled are left alone, which keeps prefilled
  // values and makes it harmless to meet the same step twice.
  if (settings.type === "checkBox") field.setValue(true);
  else if (!field.canChange || field.value) return;
  else if (field instanceof PhoneFieldState) field.type(known ?? "");
  else if (known) field.setValue(known);
  else if (field.options[0]) field.setValue(field.options[0].value);
  // Reached only when the password was set just now, since a filled field has returned above.
  if (settings.type === "password") field.setConfirmation(password);
}

/** The login name that the brand's login form asks for by default, and the login type sent with it. */
function findLogin(): readonly [name: string, type: number | undefined] {
  // Only the first type counts. For `phone` the name is the country code followed by 512345678,
  // with type 3. Any other named type gives the e-mail address with type 2, and without a variant
  // the type stays undefined.
  const { types: [type] = [], countryCode = "" } = loginValues.loginFormVariant ?? {};
  if (type === "phone") return [countryCode + newcomer.phone, 3];
  return ["anna@post.example", type && 2];
}

afterEach(() => {
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
});

test.each([
  "rivolo",
  "rivolo_ro",
  "rivolo_br",
  "nalvori_am",
  "torbelan_de",
  "rustevolan_ua",
  "nolbertiva_pl",
  "mirvanto_mt",
  "pellavo_sn",
  "pellavo_ci",
  "plandoviro",
  "lumbrevo_ao",
])("a newcomer of %s gets in, and back in later", async (brand) => {
  const world = new World();
  for (const [name, value] of Object.entries(networkOf(world))) vi.stubGlobal(name, value);
  vi.stubEnv("EXPO_PUBLIC_IDENTITY_CHECK_URL", "http://localhost:4100");
  setCurrentFlavor(brand);
  takeFormOfBrand(world, brand);
  setSiteConfigJson(world.settings.site.value);
  const services = configureServiceLocator(new StartupLog());
  const roots = new RootControllers(rootTable, services);
  const [socket, session] = [services.get(CorvexSocket), services.get(UserSessionController)];
  socket.init();
  await pass();
  roots.find(AccountOpening);
  roots.find(UserSessionController);
  await pass();

  const registration = roots.find(RegistrationController);
  registration.initForm({ currency_name: "USD" });
  // Read back from the form instead of assuming USD, so the player below is compared with what the
  // form really holds.
  const currency = registration.form?.find("currency_name")?.value;
  // A form may have several steps, so the current step is read anew on each round. The loop ends
  // once a player is logged in. Where registration logs nobody in, it makes all five rounds.
  for (let taps = 0; taps < 5 && !currentUserId(); taps++) {
    for (const field of registration.step?.fields ?? []) fillIn(field);
    await pass();
    registration.goOn();
    await pass();
  }
  // A Map keeps the order of insertion, so the last value is the player added last.
  const player = [...world.players.values()].at(-1)!;
  // The form was given the address with a trailing space, and the stored one must not have it.
  expect(player.profile.fields).toMatchObject({ email: "anna@post.example", currency });
  const playerId = String(player.profile.id);
  // In Poland, registration doesn't log players in: they first have to confirm an SMS.
  const isProven = brand !== "nolbertiva_pl";
  expect([currentUserId(), messagesTo(player).length]).toEqual([isProven ? playerId : "", 1]);
  session.logout();
  await pass();
  expect(currentUserId()).toBe("");
  const [name, loginType] = findLogin();
  session.loginWithCredentials(name, password, { loginType });
  await pass();
  expect(currentUserId()).toBe(playerId);

  // The controllers go before the socket they use, and the last `pass` lets leftover timers run
  // while the network is still stubbed.
  roots.dispose();
  socket.dispose();
  await pass();
});
