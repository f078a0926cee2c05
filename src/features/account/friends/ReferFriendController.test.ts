/*
 * Checks the link with which a player refers friends, and the making of a new code. `open` sets
 * the site's host before it creates the controller and loads the link; each test then answers or
 * refuses the request through the fake backend. The last test leaves the faults to `faultTest` and
 * only tells it how to tap, what counts as success and how many codes were made.
 */
import { expect, test } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { faultTest } from "~tests/faultTest";
import { takeErrors } from "~tests/reportedErrors";
import { ReferFriendController } from "./ReferFriendController";

function open(host = "rivolo.test") {
  setSiteConfigJson({ partner: { base_url: { android: host, ios: host } } });
  const backend = new FakeBackend();
  const friends = new ReferFriendController(backend, new FakePlayer());
  friends.start();
  friends.link.load();
  return { backend, friends };
}

// Without a code, the link still counts as loaded, with no value. "K&7" has to be escaped, or the
// "&" would end the parameter and cut the code to "K".
test.each([
  ["nobody has a code yet", [], undefined],
  ["a code is missing", [{}], undefined],
  ["a code is there", [{ Code: "K&7" }], "K%267"],
])("%s: the link follows", (_, details, code) => {
  const { backend, friends } = open();
  backend.answer("GET_REFERENCE_CODE", { details });
  const link = code && `https://www.rivolo.test/#/?action=register&reference_code=${code}`;
  expect([friends.link.status, friends.link.value]).toEqual(["loaded", link]);
  friends.dispose();
});

test("the link has one www, and there is none without a host", () => {
  const linkAt = (host: string) => {
    const { backend, friends } = open(host);
    backend.answer("GET_REFERENCE_CODE", { details: [{ Code: "K7" }] });
    friends.dispose();
    // Keeps only the part before the "#", or the status where there is no link, so that one list
    // can compare both hosts.
    return friends.link.value?.split("#")[0] ?? friends.link.status;
  };
  expect(["www.rivolo.test", ""].map(linkAt)).toEqual(["https://www.rivolo.test/", "error"]);
  // The one error comes from the empty host. Taking it here also shows that the other host
  // reported none.
  expect(takeErrors()).toHaveLength(1);
});

test("a refused request doesn't look like having no link", () => {
  const { backend, friends } = open();
  backend.refuse("GET_REFERENCE_CODE");
  expect(friends.link.status).toBe("error");
  friends.dispose();
});

test("whatever goes wrong, one tap makes one code at most, and says only what is true", () => {
  let made = 0;
  return faultTest({
    command: "create_reference_code",
    start(backend, world) {
      // `made` lives outside `start`, where `countDone` can read it, so each start has to set it
      // back to zero.
      made = 0;
      world.command("create_reference_code", () => {
        made += 1;
        return { result: 0 };
      });
      const friends = new ReferFriendController(backend, new FakePlayer());
      return {
        tap: () => friends.createCode(),
        isToldDone: () => alertQueue.alerts.some(({ title }) => title.endsWith("GENERATED.TITLE")),
        dispose: () => friends.dispose(),
      };
    },
    countDone: () => made,
  });
});
