/*
 * Runs one app against a simulated backend for 300 rounds of logins, connection faults and
 * uploads, and collects violations instead of stopping at the first. Each picture's data begins
 * with its sender's name, so a document in the wrong hands can be recognized from its content
 * alone. Alerts tell what the app claimed about an upload, and the simulated players' documents
 * tell what really arrived.
 */
import { expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { clearSessionValues } from "@/features/auth/sessionValues";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { channelTo } from "~tests/channelTo";
import { FakePhone } from "~tests/FakePhone";
import type { Fault } from "../../../../sandbox/Faults";
import { Random } from "../../../../sandbox/Random";
import { World } from "../../../../sandbox/World";
import { VerificationController } from "../VerificationController";

const command = "add_or_update_client_image_v2";

const faults: readonly Fault[] = [
  { kind: "break" },
  { kind: "break", command, frames: 1 },
  { kind: "break", command, frames: 1, moment: "during" },
  { kind: "break", command, frames: 1, moment: "after" },
  { kind: "drop", command, frames: 1, way: "in" },
  { kind: "drop", command, frames: 1, way: "out" },
  // Only the answer is delayed: on a real connection, later messages never overtake a document.
  { kind: "delay", command, frames: 1, way: "out", ms: 40_000 },
  { kind: "refuse", command, frames: 1 },
];

test("through many reconnects and logins, each document reported as sent is complete, and none is seen by another player", async () => {
  const world = new World();
  // Moves the simulated backend and the fake timers forward in turn, a quarter at a time: 3000 ms
  // become four steps of 750. In one big step, neither side could react to the other in between.
  const wait = async (ms: number) => {
    for (let step = 0; step < 4; step++) {
      world.advance(ms / 4);
      await vi.advanceTimersByTimeAsync(ms / 4);
    }
  };
  setSiteConfigJson(world.settings.site.value);
  const phone = new FakePhone();
  const socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
  socket.init();
  await wait(10);
  const session = new UserSessionController(socket, phone.preferences, phone.secureStore, () =>
    socket.resetSession(),
  );
  session.start();
  const verification = new VerificationController(socket, session, () => false);
  verification.start();
  const { documents } = verification;
  const stopWatching = documents.list.watch();

  // The fixed seed makes the run repeatable. An additional or removed call of next or pick shifts
  // all later choices, and with them the counts checked at the end.
  const random = new Random(28);
  const usernames = ["demo", "demo-history", "demo-dollar"];
  const wrong: string[] = [];
  const counts = { sent: 0, unknown: 0, refused: 0 };
  let username = "";
  /** The document that the player has just sent. */
  let picked = "";
  const findDocument = (data: string) =>
    world.players.get(username)!.documents.find((document) => document.data === data);
  // Goes through a copy, because closing an alert changes the queue. A success counts as wrong if
  // the current player's documents don't hold the picked data.
  const stopReading = alertQueue.addListener(() => {
    for (const alert of [...alertQueue.alerts]) {
      alertQueue.close(alert);
      if (alert.title === "VERIFICATION.OK_TITLE") {
        counts.sent += 1;
        if (!findDocument(picked)) wrong.push(`${picked.slice(0, 60)} told as sent`);
      } else if (alert.subtitle === "VERIFICATION.UNKNOWN") counts.unknown += 1;
      else counts.refused += 1;
    }
  });

  for (let number = 1; number <= 300; number++) {
    // The first round always logs in, as no name is set yet; later ones do so with a chance of
    // 15%.
    if (!username || random.next() < 0.15) {
      // Some players log out during an upload.
      if (session.isLoggedIn) session.logout();
      if (random.next() < 0.5) await wait(100);
      username = random.pick(usernames);
      session.loginWithCredentials(username, "demo");
      await wait(500);
    }
    if (random.next() < 0.4) world.faults.add(random.pick(faults));
    // Between 1 and 40 random numbers, so the pictures differ in size.
    const bytes = Array.from({ length: 1 + Math.floor(random.next() * 40) }, () => random.next());
    const data = `data:image/png;base64,${btoa(`${username} ${number} ${bytes.join()}`)}`;
    documents.setSelectedDocument({ value: 13, label: "" });
    // picked may change only when an upload really starts. Otherwise the alert for the running
    // upload would be checked against a picture that was never sent.
    if (!documents.uploading) {
      picked = data;
      documents.uploadDocument({ fileName: `${number}.png`, dataUrl: data }, () => undefined);
    }
    // The longest wait outlasts the delayed answer of 40 seconds, while 0 starts the next round at
    // once.
    await wait(random.pick([0, 500, 3000, 45_000]));
    const strange = documents.list.value.find(({ imageData = "" }) => !isOf(username, imageData));
    if (strange) wrong.push(`${number}: seen by ${username}`);
  }
  world.faults.clear();
  await wait(90_000);
  for (const name of usernames) {
    const sent = world.players.get(name)!.documents;
    for (const { data = "" } of sent) if (!isOf(name, data)) wrong.push(`${name} got another's`);
  }
  expect(wrong.slice(0, 10), `${wrong.length} in all`).toEqual([]);
  // Proves that the run has met each outcome more than 10 times; without this, a run with hardly
  // any uploads would pass.
  expect(Math.min(...Object.values(counts)), JSON.stringify(counts)).toBeGreaterThan(10);

  stopReading();
  stopWatching();
  verification.dispose();
  session.dispose();
  socket.dispose();
  clearSessionValues();
  vi.runOnlyPendingTimers();
});

/**
 * The space after the name matters: without it, data of "demo-history" would also count as that of
 * "demo".
 */
const isOf = (username: string, data: string) =>
  atob(data.split(",").at(-1) ?? "").startsWith(`${username} `);
