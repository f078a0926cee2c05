import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { TermsAndConditionsService } from "./TermsAndConditionsService";
import { readUserProfile } from "./UserProfile";

const agree = "USER.TERMS_AND_CONDITIONS.BUTTON.AGREE.TEXT";
const disagree = "USER.TERMS_AND_CONDITIONS.BUTTON.DISAGREE.TEXT";

let published: unknown;

beforeEach(() => {
  setSiteConfigJson({ features: { terms_and_conditions: { enabled: true } } });
  vi.stubGlobal("fetch", async () => {
    if (published === "offline") throw new TypeError("offline");
    return new Response(JSON.stringify({ data: { content: "Be fair.", version: published } }));
  });
});

afterEach(() => vi.unstubAllGlobals());

test.each<[unknown, string, string | undefined, boolean, unknown[]]>([
  [1.2, "1.1", agree, true, ["1.2"]],
  [3, "", agree, true, ["3.0"]],
  [1.2, "1.1", disagree, false, ["out"]],
  [1.2, "1.1", undefined, false, []],
  [2, "2.0", undefined, true, []],
  [undefined, "", undefined, true, []],
  ["offline", "", undefined, true, []],
])("version %s, agreed to %j, then %s: %s", async (version, accepted, label, isOk, done) => {
  published = version;
  const backend = new FakeBackend();
  const profile = readUserProfile({ terms_and_conditions_version: accepted });
  const log: unknown[] = [];
  const logout = () => log.push("out");
  const terms = new TermsAndConditionsService(backend, { profile, logout });
  const answer = terms.ensureTermsAccepted();
  await vi.advanceTimersByTimeAsync(10);
  const [alert] = alertQueue.alerts;
  // A logout, too, takes the question away.
  alertQueue.reset();
  alert?.actions.find((action) => action.label === label)?.onPressed?.();
  expect(await answer).toBe(isOk);
  expect([...log, ...backend.sent.map(({ params }) => params?.version)]).toEqual(done);
});
