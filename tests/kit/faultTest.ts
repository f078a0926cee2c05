import { expect, vi } from "vitest";
import type { Backend } from "@/core/backend/Backend";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { setSiteConfigJson, siteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { translate } from "@/core/localization/translate";
import { setCurrentUserId } from "@/core/session/currentUserId";
import type { Fault } from "../../sandbox/Faults";
import { Refusal } from "../../sandbox/Refusal";
import { World } from "../../sandbox/World";
import { channelTo } from "./channelTo";
import { takeErrors } from "./reportedErrors";

/** An action under test that moves money, or creates something that may exist only once. */
export interface MoneyAction {
  /** The command that the action sends. */
  readonly command: string;
  /** Prepares everything up to the tap. "demo" is logged in. */
  start(backend: Backend, world: World): MoneyButton | Promise<MoneyButton>;
  /** How often the backend has carried out the action. */
  countDone(world: World): number;
}

export interface MoneyButton {
  tap(): void;
  /** Whether the app has told the player that the action succeeded. */
  isToldDone(): boolean;
  /**
   * Whether the player was told that the outcome is unknown. Only needed where the message isn't the
   * usual one for money.
   */
  isToldInDoubt?(): boolean;
  dispose(): void;
}

export type GoWrong = (world: World, socket: CorvexSocket) => void;

/** Twice as long as the client's longest timeout for a connection or a request. */
export const longTime = 120_000;

/** Milliseconds between two taps. */
export const tapInterval = 5000;

/**
 * Milliseconds that the CAPTCHA takes. Longer than a reconnect, so that the command leaves in the next
 * session.
 */
const captchaTime = 12_000;

/** Cases in which the client can know the outcome, and so mustn't tell the player that it's unknown. */
const plainCases = [
  "nothing goes wrong",
  "there is no connection",
  "the connection breaks during the CAPTCHA",
  "the command is refused",
  "the answer comes twice",
];

// There's no case with a doubled command: a connection never doubles a frame, and no client could defend
// against it.
function waysToGoWrong(command: string): Readonly<Record<string, GoWrong>> {
  const add =
    (fault: Fault): GoWrong =>
    (world) =>
      world.faults.add(fault);
  const strike = (fault: Fault) => add({ command, frames: 1, ...fault });
  return {
    "nothing goes wrong": () => {},
    // Before the command is sent
    "the connection has just broken": add({ kind: "break" }),
    "there is no connection": (world) => {
      world.faults.add({ kind: "break" });
      vi.advanceTimersByTime(1000);
    },
    "the connection breaks during the CAPTCHA": (world, socket) => {
      socket.queue.gate = {
        async protectCommand(given) {
          const ms = given.command === command ? captchaTime : 0;
          await new Promise((resolve) => setTimeout(resolve, ms));
          return given;
        },
      };
      setTimeout(() => world.faults.add({ kind: "break" }), 1000);
    },
    // While the command is in flight
    "the command is lost": strike({ kind: "drop", way: "in" }),
    "the command is late": strike({ kind: "delay", way: "in", ms: 40_000 }),
    "the command is garbled": strike({ kind: "garble", way: "in" }),
    "the connection breaks on the way": strike({ kind: "break", moment: "before" }),
    "the connection goes silent": (world) => {
      world.faults.add({ kind: "drop" });
      setTimeout(() => world.faults.clear(), longTime / 4);
    },
    "the command is refused": strike({ kind: "refuse" }),
    // After the backend has carried it out
    "the connection breaks before the answer": strike({ kind: "break", moment: "during" }),
    "the backend loses sight of what it does": (world) => {
      const carryOut = world.commands.get(command);
      world.command(command, (...call) => {
        carryOut?.(...call);
        if (carryOut) world.command(command, carryOut);
        throw new Refusal(99);
      });
    },
    // While the answer is in flight
    "the answer is lost": strike({ kind: "drop", way: "out" }),
    "the answer is late": strike({ kind: "delay", way: "out", ms: 40_000 }),
    "the answer is garbled": strike({ kind: "garble", way: "out" }),
    "the answer comes twice": strike({ kind: "double", way: "out" }),
    "the connection breaks after the answer": strike({ kind: "break", moment: "after" }),
  };
}

/**
 * The test for everything that moves money. The player taps twice, then again for as long as it seems to
 * have failed, while each kind of fault happens at each moment. Fails if the action was carried out
 * twice, if it's reported as done but wasn't, or if it was done but isn't reported.
 */
export async function faultTest(action: MoneyAction) {
  await tryEachFault(action.command, (goWrong, name) =>
    tryOnce(action, goWrong, plainCases.includes(name)),
  );
}

/**
 * Runs the test once for each fault that can happen to the command. `run` returns what the app did
 * wrong, if anything.
 */
export async function tryEachFault(
  command: string,
  run: (goWrong: GoWrong, name: string) => Promise<string | undefined>,
) {
  const site = siteConfigJson();
  const wrong: string[] = [];
  for (const mode of ["CAPTCHAs on demand", "a key of its own"]) {
    const key = { enabled: mode === "a key of its own", mobile_key: "key" };
    setSiteConfigJson({ ...site, partner: { id: 4, use_recaptcha_key: key } });
    for (const [name, goWrong] of Object.entries(waysToGoWrong(command))) {
      const fault = await run(goWrong, name);
      if (fault) wrong.push(`${name}, with ${mode}: ${fault}`);
    }
  }
  expect(wrong, wrong.join("\n")).toEqual([]);
}

async function tryOnce(
  action: MoneyAction,
  goWrong: GoWrong,
  isPlain: boolean,
): Promise<string | undefined> {
  const world = new World();
  const socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
  socket.init();
  await vi.advanceTimersByTimeAsync(10);
  await logIn(socket);
  // Keeps messages coming, as the rest of the app does: a silent connection would time out.
  const talk = setInterval(() => socket.send({ command: "get", rid: "TALK" }), 10_000);
  const button = await action.start(socket, world);

  goWrong(world, socket);
  button.tap();
  for (let waited = 0; waited < longTime; waited += tapInterval) {
    if (!button.isToldDone()) button.tap();
    await vi.advanceTimersByTimeAsync(tapInterval);
  }
  // Garbled messages are rightly reported as errors.
  const [error] = takeErrors().filter(({ where }) => where !== "backend message");
  let fault = judge(action.countDone(world), button, isPlain);
  if (world.faults.list.length > 0) fault = `never happened: is "${action.command}" the command?`;
  if (error) fault = `${error.error}`;

  button.dispose();
  clearInterval(talk);
  socket.dispose();
  vi.runOnlyPendingTimers();
  alertQueue.reset();
  toastQueue.reset();
  return fault;
}

function judge(timesDone: number, button: MoneyButton, isPlain: boolean): string | undefined {
  if (timesDone > 1) return `done ${timesDone} times`;
  if (button.isToldDone()) return timesDone === 1 ? undefined : "told as done, but not done";
  const doubt = translate("MONEY_REQUEST.LOOK_FIRST");
  const isToldUnknown =
    button.isToldInDoubt?.() ?? alertQueue.alerts.some(({ subtitle }) => subtitle?.endsWith(doubt));
  if (isToldUnknown) return isPlain ? "in doubt without a reason" : undefined;
  return timesDone === 1 ? "done, but not told so" : "not even done with the last tap";
}

/** Logs in, and restores the login after each reconnect, as the app does. */
async function logIn(socket: CorvexSocket) {
  const params = { username: "demo", password: "demo" };
  socket.request({ command: "login", params }, (outcome) => {
    if (outcome.status !== "answered") throw new Error("The sandbox lets nobody log in.");
    const { user_id, auth_token } = outcome.answer.data;
    setCurrentUserId(String(user_id));
    socket.answers.addListener(({ rid }) => {
      if (rid !== "RECONNECT") return;
      socket.send({ command: "restore_login", params: { user_id, auth_token } });
    });
  });
  await vi.advanceTimersByTimeAsync(10);
}
