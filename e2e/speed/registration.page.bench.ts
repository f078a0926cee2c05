/*
 * Types 100 keys into the first field of a 40-field registration form, then the same keys into a
 * bare input, and prints both results. Each page is slowed down, traced for long tasks and watched
 * for frames before the first key. A listener in the page notes for each input when the next frame
 * came and whether the text was still there, and the benchmark collects these notes at the end.
 */
import { setTimeout } from "node:timers/promises";
import type { Page } from "playwright-core";
import { World } from "../../sandbox/World";
import { openApp } from "../support/openApp";
import { openRegistration } from "../support/openRegistration";
import { type SpeedTools, slowDown, slowness } from "./SpeedTools";
import { TaskTrace } from "./TaskTrace";

const fields = 40;
/**
 * A multiple of 20, the length of one round of typing and deleting, so the field ends up empty
 * again.
 */
const keys = 100;
/** Milliseconds between two keystrokes. */
const keyPause = 100;

/** A form with all fields in one step. */
const longForm = {
  registration: [
    {
      fields: Array.from({ length: fields }, (_, index) => [
        {
          type: "string",
          // The registration leaves out fields with a key that it doesn't know.
          keys: ["occupation"],
          label: `Field ${index + 1}`,
          validators: [{ function: "notEmpty" }, { function: "minLength8" }],
        },
      ]),
    },
  ],
};

/** Types into a long registration form on a slow phone. */
export default async function measureRegistration({ browser, webFolder }: SpeedTools) {
  const app = await openApp(browser, webFolder, { world: new World(), isRelease: true });
  const { page } = app;
  try {
    await openRegistration(app, longForm);
    await page.getByRole("textbox", { name: "Field 1", exact: true }).focus();
    const typed = await measureKeys(page);
    // Opened only after the form's keys are done. The input focuses itself, so the same key
    // presses reach it without a click.
    const bare = await page.context().newPage();
    await bare.setContent("<input autofocus>");
    const bareTyped = await measureKeys(bare);
    console.log(`${keys} keys in a form of ${fields} fields, processor ÷ ${slowness}: ${typed}`);
    console.log(`In a bare input: ${bareTyped}`);
  } finally {
    await app.close();
  }
}

async function measureKeys(page: Page): Promise<string> {
  await slowDown(page);
  const trace = await TaskTrace.start(page);
  await watchFrames(page);
  for (let key = 0; key < keys; key++) {
    // Ten digits, then ten deletions: keys 0 to 9 type "0123456789", keys 10 to 19 remove them.
    // The field never has to delete from an empty text, so each press changes it and fires an
    // input event.
    await page.keyboard.press(key % 20 < 10 ? `${key % 10}` : "Backspace");
    await setTimeout(keyPause);
  }
  const frames = await page.evaluate(() => (window as unknown as { frames: Frame[] }).frames);
  // Sorted by number, as the default order would compare texts and put 100 before 20. With 100
  // times, the middle is the one at index 50; without any, both figures are 0.
  const times = frames.map(({ time }) => time).sort((a, b) => a - b);
  const tasks = await trace.stop();
  return (
    `${frames.filter(({ isShown }) => isShown).length} stood in the next frame, ` +
    `drawn after ${Math.round(times[times.length >> 1] ?? 0)} ms in the middle, ` +
    `${Math.round(times.at(-1) ?? 0)} at most; ${tasks.length} tasks over 50 ms`
  );
}

interface Frame {
  /** Whether the first frame after the key showed the new text. */
  readonly isShown: boolean;
  /** Time from the key to that frame. */
  readonly time: number;
}

const watchFrames = (page: Page) =>
  page.evaluate(() => {
    // This function runs in the browser and can't reach the module's constants. The array is put
    // on `window` so that a later call can read it.
    const frames: Frame[] = [];
    Object.assign(window, { frames });
    window.addEventListener(
      "input",
      ({ target, timeStamp }) => {
        const input = target as HTMLInputElement;
        // The listener captures on `window`, ahead of handlers further down, so this is the text
        // as the browser entered it, before the form can react.
        const typed = input.value;
        const { port1, port2 } = new MessageChannel();
        // False if the form has put back an older text, or if another key has changed it by then.
        // The event's timestamp and `performance.now()` share a clock, so the time includes any
        // wait before the event was handled.
        port1.onmessage = () =>
          frames.push({ isShown: input.value === typed, time: performance.now() - timeStamp });
        // An animation callback runs just before its frame is painted. The message posted from it
        // arrives as a task of its own, so the check comes after the frame's rendering work.
        requestAnimationFrame(() => port2.postMessage(undefined));
      },
      true,
    );
  });
