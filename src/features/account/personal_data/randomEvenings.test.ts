/*
 * Plays 250 evenings of random typing, saving, connection faults and changes from elsewhere
 * against a simulated backend, on fake time. Along the way it records which values the backend may
 * hold, what the player typed and what the last save sent. The alert listener checks each reported
 * success at once, and the end of each evening checks the backend's values and the form's.
 * Failures are gathered in `wrong` and asserted after the last evening.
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
import { ProfileEditController } from "./ProfileEditController";

/**
 * Maps the backend's field names to the endings of the row titles in the form.
 */
const fields = { city: "CITY", address: "ADDRESS", zip_code: "ZIP_CODE" } as const;
type Field = keyof typeof fields;
const names = Object.keys(fields) as Field[];
const command = "update_user";

/**
 * Apart from the first, these faults are limited to one frame of the save command. They strike at
 * different moments and in both directions, so a save may fail before or after the backend has
 * carried it out.
 */
const faults: readonly Fault[] = [
  { kind: "break" },
  { kind: "break", command, frames: 1 },
  { kind: "break", command, frames: 1, moment: "during" },
  { kind: "break", command, frames: 1, moment: "after" },
  { kind: "drop", command, frames: 1, way: "in" },
  { kind: "drop", command, frames: 1, way: "out" },
  { kind: "delay", command, frames: 1, way: "in", ms: 4000 },
  { kind: "delay", command, frames: 1, way: "out", ms: 40_000 },
  { kind: "refuse", command, frames: 1 },
];

/**
 * Moves the fake clock and lets promises settle on the way, so long delays cost no real time.
 */
const wait = (ms: number) => vi.advanceTimersByTimeAsync(ms);

test("through many evenings, only what the player typed changes, nothing typed is lost, and none is told wrongly", async () => {
  const world = new World();
  setSiteConfigJson(world.settings.site.value);
  const phone = new FakePhone();
  const log = new NetworkLog();
  const socket = new CorvexSocket(channelTo(world), "uid", log);
  socket.init();
  // Gives the connection time to open before the session starts to use it.
  await wait(10);
  const session = new UserSessionController(socket, phone.preferences, phone.secureStore, () =>
    socket.resetSession(),
  );
  session.start();
  const controller = new ProfileEditController(
    socket,
    session,
    { runWithActionConfirmation: (action) => action() },
    () => socket.session,
  );
  controller.start();
  const stopWatching = controller.watch();
  // Keeps the connection alive, as the rest of the app would.
  const talk = setInterval(() => socket.send({ command: "get", rid: "TALK" }), 10_000);

  // The fixed seed repeats the same choices in each run, so a failure can be reproduced.
  const random = new Random(27);
  const wrong: string[] = [];
  const counts = { saved: 0, unknown: 0, refused: 0 };
  for (let evening = 1; evening <= 250; evening++) {
    const username = random.pick(["demo", "demo-history"]);
    // If the same player is picked again, the session simply goes on, with whatever state the last
    // evening left.
    if (session.profile.personal.username !== username) {
      if (session.isLoggedIn) session.logout();
      await wait(100);
      session.loginWithCredentials(username, "demo");
      await wait(100);
    }
    const player = world.players.get(username)!;
    // Reads straight from the simulated backend, past the app, so it tells what was really stored.
    const read = (field: Field) => String(player.profile.fields[field] ?? "");
    // Looks the row up anew at each call, as the controller's rows may have been replaced. The dot
    // in the ending keeps a title that ends in, say, "_CITY" from matching.
    const rowOf = (field: Field) =>
      controller.rows!.rows.find(({ title }) => title.endsWith(`.${fields[field]}`))!;
    /**
     * All values that the backend may have: the former one, and those that the player wanted to save.
     */
    const wanted = new Map(names.map((field) => [field, new Set([read(field)])]));
    // The player's latest text for each field this evening. It's kept after a save, too, because
    // the form must still show it.
    const typed = new Map<Field, string>();
    const stopReading = alertQueue.addListener(() => {
      // Goes through a copy, since the loop closes alerts of the same queue.
      for (const alert of [...alertQueue.alerts]) {
        if (alert.title.endsWith("SUCCESS_DIALOG_TITLE")) {
          counts.saved += 1;
          for (const [field, text] of sent) {
            if (read(field) !== text) wrong.push(`${evening}: ${field} told as saved`);
          }
        } else if (alert.title.endsWith("UNKNOWN_TITLE")) counts.unknown += 1;
        else counts.refused += 1;
        alertQueue.close(alert);
      }
    });
    // What the latest save should have stored. It's replaced only when no save is running, so a
    // success alert is compared with the values of its own save.
    let sent = new Map<Field, string>();

    for (let step = 0; step < 8; step++) {
      const form = controller.rows!;
      const field = random.pick(names);
      const what = random.next();
      // One draw decides the step: 0.3 types, 0.5 saves, 0.7 adds a fault, 0.82 makes a booking,
      // and 0.9 changes the field elsewhere, unless the player has typed in it.
      if (what < 0.4) {
        // Some players change their mind, and type the former value.
        const text =
          random.next() < 0.3 ? random.pick([...wanted.get(field)!]) : `${evening}-${step}`;
        // `continue` also skips the wait at the end of the step.
        if (text === "") continue;
        form.type(rowOf(field), text);
        typed.set(field, text);
      } else if (what < 0.65) {
        // A wrong password now and then produces refused saves.
        form.setPassword(random.next() < 0.8 ? "demo" : "wrong");
        if (controller.isSaving) continue;
        sent = new Map(
          names.filter((name) => typed.has(name)).map((name) => [name, typed.get(name)!]),
        );
        // Added before the save starts: even if the answer gets lost, the backend may have stored
        // the text.
        for (const [name, text] of sent) wanted.get(name)!.add(text);
        controller.saveProfile();
      } else if (what < 0.8) {
        world.faults.add(random.pick(faults));
      } else if (what < 0.85) {
        // A booking and a push that have nothing to do with the form: they mustn't disturb what
        // was typed.
        player.book(1, "by hand");
        world.push();
      } else if (!typed.has(field)) {
        // A change on another phone. This one gets it with the next profile.
        const text = `elsewhere ${evening}-${step}`;
        player.change({ [field]: text });
        // The set is replaced, not extended: the change is already stored and the player has typed
        // nothing here, so no older value may come back.
        wanted.set(field, new Set([text]));
        session.reloadUserInfo();
        await wait(1000);
      }
      // The waits range from none to 35 seconds, so the next step may fall in the middle of a save
      // or long after it.
      await wait(random.pick([0, 500, 3000, 35_000]));
    }
    world.faults.clear();
    // Longer than the longest delay among the faults, 40 seconds, so that late answers arrive
    // before the checks.
    await wait(90_000);
    for (const field of names) {
      const known = read(field);
      const shown = controller.rows!.textOf(rowOf(field));
      if (!wanted.get(field)!.has(known)) wrong.push(`${evening}: ${field} changed by itself`);
      // A typed text must still be in the form, whether or not its save succeeded. For example,
      // after typing "3-2" the form must show "3-2" even if the backend kept the former city.
      // Without typing, it must show the backend's value.
      if (shown !== (typed.get(field) ?? known)) wrong.push(`${evening}: ${field} lost`);
    }
    // Each evening adds its own listener with its own `sent`, so the former one has to go first.
    stopReading();
    // The next evening starts from the backend's values.
    for (const field of names) controller.rows!.type(rowOf(field), rowOf(field).value);
  }
  // Lists the first ten failures only, with the full number in the message.
  expect(wrong.slice(0, 10), `${wrong.length} in all`).toEqual([]);
  // Guards the test itself: if one of the three outcomes hardly ever came up, the checks above
  // would prove little.
  expect(Math.min(...Object.values(counts)), JSON.stringify(counts)).toBeGreaterThan(50);

  stopWatching();
  clearInterval(talk);
  controller.dispose();
  session.dispose();
  socket.dispose();
  clearSessionValues();
  vi.runOnlyPendingTimers();
});
