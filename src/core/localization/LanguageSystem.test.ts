/*
 * Runs a real LanguageSystem with a fake loader and a Map in place of the phone's storage. Each
 * test starts a system, awaits its init and then looks at the current key, the texts, the stored
 * values or the reported errors. The key and the texts live in modules, not in the system, so
 * translate sees what the last completed load has set.
 */
import { beforeEach, expect, test } from "vitest";
import { Preferences } from "@/core/platform/Preferences";
import { takeErrors } from "~tests/reportedErrors";
import { currentLanguageKey } from "./currentLanguageKey";
import { LanguageSystem } from "./LanguageSystem";
import { translate } from "./translate";

let stored: Map<string, string>;
let slow: Promise<void> | undefined;
let changes: number;

const loader = {
  async load(key: string) {
    if (key === "fr_FR") throw new Error("no French");
    // Only German waits for `slow`; while that is undefined, its texts arrive without delay.
    if (key === "de_DE") await slow;
    return [{ HELLO: key }];
  },
};

function startSystem() {
  const store = {
    getString: (key: string) => stored.get(key),
    set: (key: string, value: string) => void stored.set(key, value),
    remove: (key: string) => void stored.delete(key),
  };
  const system = new LanguageSystem(loader, new Preferences(store));
  system.addListener(() => {
    changes += 1;
  });
  return system;
}

beforeEach(() => {
  stored = new Map();
  slow = undefined;
  changes = 0;
});

test("loads the chosen language, notifies, and restores it at the next start", async () => {
  const system = startSystem();
  await system.init("en_US");
  await system.setAppLanguage("de_DE");
  // The repeated choice equals `wanted` and returns early, so two changes are counted: one from
  // init, one from the first choice.
  await system.setAppLanguage("de_DE");
  expect([currentLanguageKey(), translate("HELLO"), changes]).toEqual(["de_DE", "de_DE", 2]);
  expect(Object.fromEntries(stored)).toEqual({ lang_code: '"de_DE"', locale: '"de_DE"' });
  system.dispose();

  const next = startSystem();
  await next.init("en_US");
  expect(translate("HELLO")).toBe("de_DE");
  next.dispose();
});

test("of two quick choices the last one counts, however long the first one takes", async () => {
  const system = startSystem();
  await system.init("en_US");
  let arrive = () => {};
  slow = new Promise((resolve) => {
    arrive = resolve;
  });
  // Not awaited: this load hangs on `slow` while Italian is chosen and loaded. When it resumes,
  // `wanted` is it_IT, so it drops its own texts.
  const first = system.setAppLanguage("de_DE");
  await system.setAppLanguage("it_IT");
  arrive();
  await first;
  expect([currentLanguageKey(), translate("HELLO"), stored.get("lang_code")]).toEqual([
    "it_IT",
    "it_IT",
    '"it_IT"',
  ]);
  system.dispose();
});

test("a language whose texts can't be loaded leaves the last ones in place", async () => {
  const system = startSystem();
  await system.init("en_US");
  await system.setAppLanguage("fr_FR");
  // The key changes although loading failed; only the texts stay English.
  expect([currentLanguageKey(), translate("HELLO")]).toEqual(["fr_FR", "en_US"]);
  expect(takeErrors()).toHaveLength(1);
  system.dispose();
});

test("keys without a text are stored for the translation service, after those known before", async () => {
  stored.set("ADDITION_TT_KEYS", '["Gold"]');
  const system = startSystem();
  await system.init("en_US");
  translate("SLIP.NEW");
  translate("Gold");
  // Missing keys are stored in a microtask, which runs before this await returns. Gold has no text
  // either, but it is already known and isn't added twice.
  await Promise.resolve();
  expect(stored.get("ADDITION_TT_KEYS")).toBe('["Gold","SLIP.NEW"]');
  system.dispose();
});
