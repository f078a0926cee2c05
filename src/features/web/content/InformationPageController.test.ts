/*
 * Loads information pages through the controller and checks the status and value that its `text`
 * resource ends with. The first test answers from a sandbox world with a fault added to it, the
 * second from a stubbed `fetch` with a fixed body.
 */
import { expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { ChatWidgetController } from "@/features/chat/ChatWidgetController";
import { answerOf } from "~tests/answerOf";
import { FakePlayer } from "~tests/FakePlayer";
import { takeErrors } from "~tests/reportedErrors";
import { fetchFrom } from "../../../../sandbox/fetchFrom";
import { World } from "../../../../sandbox/World";
import { InformationPageController } from "./InformationPageController";

test("a failure is no empty text, and the next try mends it", async () => {
  const world = new World();
  vi.stubGlobal("fetch", fetchFrom(world));
  setSiteConfigJson({ cms: { url: { android: "http://sandbox" } } });
  const page = new InformationPageController(new ChatWidgetController(new FakePlayer()));
  // The fault must be used up by the first load, since the second one asks for the same slug and
  // has to succeed.
  world.faults.add({ kind: "refuse", path: "/api/", code: 500, frames: 1 });
  await answerOf(page.load("terms"));
  expect(page.text.status).toBe("error");
  await answerOf(page.load("terms"));
  expect([page.text.status, page.text.value]).toEqual([
    "loaded",
    expect.stringContaining("These terms"),
  ]);
  // An unknown slug yields an empty string here, which the controller accepts: it throws only when
  // the content is undefined.
  await answerOf(page.load("nowhere"));
  expect([page.text.status, page.text.value]).toEqual(["loaded", ""]);
  page.dispose();
});

test("a page without a text is an error, even if it has a version", async () => {
  // The body has a version but no content, so the controller's own check throws, and one error is
  // reported.
  vi.stubGlobal("fetch", async () => Response.json({ data: { version: 2 } }));
  const page = new InformationPageController(new ChatWidgetController(new FakePlayer()));
  await answerOf(page.load("terms"));
  expect([page.text.status, takeErrors().length]).toEqual(["error", 1]);
  page.dispose();
});
