import { expect, test } from "vitest";
import { NetworkLog } from "./NetworkLog";
import { summaryOf } from "./NetworkLogEntry";

const lastOf = ({ entries }: NetworkLog) => {
  const entry = entries.at(-1);
  return entry ? summaryOf(entry) : "";
};

test("what a player types in to prove who they are is never kept", () => {
  const log = new NetworkLog();
  const secrets = [
    "password",
    "new_password",
    "PIN",
    "userPin",
    "pincode",
    "sms_code",
    "code",
    "cvv",
    "newpin",
    "promo_codes",
  ];
  const harmless = ["username", "provider", "slotProvider"];
  const values = Object.fromEntries([...secrets, ...harmless].map((key) => [key, `<${key}>`]));
  log.addRequest({ command: "login", params: { user: [values] }, rid: "LOGIN" });
  const kept = [...secrets, ...harmless].filter((key) => lastOf(log).includes(`<${key}>`));
  expect(kept).toEqual(harmless);
});

test("an answer keeps its codes and its name, not its tokens", () => {
  const log = new NetworkLog();
  const rid = `SUBS_GAMES_LIST_${"1234567_".repeat(20)}`;
  log.addResponse({
    rid,
    data: { auth_token: "x", jwe: "x", code: 2413, ErrorCode: "A" },
    error: true,
  });
  const data = '{"auth_token":"<redacted>","jwe":"<redacted>","code":2413,"ErrorCode":"A"}';
  expect(lastOf(log)).toBe(`{error: true, rid: ${rid}, data: ${data}}`);
  log.addRequest({ rid: "https://cms.example/menu?lang=en&access_token=x", params: undefined });
  expect(lastOf(log)).toBe("{rid: https://cms.example/menu?lang=en&access_token=<redacted>}");
  log.addResponse({ rid: "0", data: { link: "https://a.example/?lang=en&code=x" } });
  expect(lastOf(log)).toContain("?lang=en&code=<redacted>");
});

test("it keeps the last 500 messages, and of a large push the beginning", () => {
  const log = new NetworkLog();
  const before = log.entries;
  const games = Array.from({ length: 5000 }, (_, id) => ({ id }));
  for (let i = 0; i < 501; i += 1) log.addResponse({ rid: "0", data: { i, games } });
  expect([before.length, log.entries.length]).toEqual([0, 500]);
  expect(lastOf(log)).toMatch(/"i":500,"games":\[\{"id":0\},.*"… 49\d\d more"\]\}\}$/);
});
