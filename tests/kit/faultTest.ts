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

/** Something that moves money, or makes what may exist once, as a player uses it. */
export interface MoneyAction {
  /** The command that does it. */
  readonly command: string;
  /** Brings everything to the moment before the tap. "demo" is logged in. */
  start(backend: Backend, world: World): MoneyButton | Promise<MoneyButton>;
  /** How often the backend has done it. */
  countDone(world: World): number;
}

export interface MoneyButton {
  tap(): void;
  /** Whether the player was told that it worked. */
  isToldDone(): boolean;
  /** Whether the player was told that nobody knows, where that isn't said in the words for money. */
  isToldInDoubt?(): boolean;
  dispose(): void;
}

export type GoWrong = (world: World, socket: CorvexSocket) => void;

/** Long enough for every wait of the client to end, twice. */
export const longTime = 120_000;

/** From one tap to the next. */
export const tapInterval = 5000;

/** Longer than the way into the next session, whose commands wait behind this proof. */
const proofTime = 12_000;

/** Here the client can know what became of the command, so there is no doubt to tell the player of. */
const plainCases = [
  "nothing goes wrong",
  "there is no connection",
  "the connection breaks while a person is proved",
  "the command is refused",
  "the answer comes twice",
];

// A frame to the backend is never doubled: that is what a connection promises, and no client could
// tell the backend that it is.
function waysToGoWrong(command: string): Readonly<Record<string, GoWrong>> {
  const add =
    (fault: Fault): GoWrong =>
    (world) =>
      world.faults.add(fault);
  const strike = (fault: Fault) => add({ command, frames: 1, ...fault });
  return {
    "nothing goes wrong": () => {},
    // Before the command leaves
    "the connection has just broken": add({ kind: "break" }),
    "there is no connection": (world) => {
      world.faults.add({ kind: "break" });
      vi.advanceTimersByTime(1000);
    },
    "the connection breaks while a person is proved": (world, socket) => {
      socket.queue.gate = {
        async protectCommand(given) {
          const ms = given.command === command ? proofTime : 0;
          await new Promise((resolve) => setTimeout(resolve, ms));
          return given;
        },
      };
      setTimeout(() => world.faults.add({ kind: "break" }), 1000);
    },
    // On its way
    "the command is lost": strike({ kind: "drop", way: "in" }),
    "the command is late": strike({ kind: "delay", way: "in", ms: 40_000 }),
    "the command is garbled": strike({ kind: "garble", way: "in" }),
    "the connection breaks on the way": strike({ kind: "break", moment: "before" }),
    "the line goes dead": (world) => {
      world.faults.add({ kind: "drop" });
      setTimeout(() => world.faults.clear(), longTime / 4);
    },
    "the command is refused": strike({ kind: "refuse" }),
    // Carried out
    "the connection breaks before the answer": strike({ kind: "break", moment: "during" }),
    "the backend loses sight of what it does": (world) => {
      const carryOut = world.commands.get(command);
      world.command(command, (...call) => {
        carryOut?.(...call);
        if (carryOut) world.command(command, carryOut);
        throw new Refusal(99);
      });
    },
    // The answer on its way
    "the answer is lost": strike({ kind: "drop", way: "out" }),
    "the answer is late": strike({ kind: "delay", way: "out", ms: 40_000 }),
    "the answer is garbled": strike({ kind: "garble", way: "out" }),
    "the answer comes twice": strike({ kind: "double", way: "out" }),
    "the connection breaks after the answer": strike({ kind: "break", moment: "after" }),
  };
}

/**
 * The test for whatever moves money. A player taps twice, and again and again for as long as it seems
 * not to have worked, while each thing goes wrong that can, at each moment. Done twice: never. Told as
 * done, but not done: never. Done, but told as not done, or not at all: never.
 */
export async function faultTest(action: MoneyAction) {
  await tryEachFault(action.command, (goWrong, name) =>
    tryOnce(action, goWrong, plainCases.includes(name)),
  );
}

/** Runs it with each thing that can go wrong with the command. What it returns is a fault of the app's. */
export async function tryEachFault(
  command: string,
  run: (goWrong: GoWrong, name: string) => Promise<string | undefined>,
) {
  const site = siteConfigJson();
  const wrong: string[] = [];
  for (const mode of ["proofs on demand", "a key of its own"]) {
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
  // The rest of the app talks, too: a silent line would be given up.
  const talk = setInterval(() => socket.send({ command: "get", rid: "TALK" }), 10_000);
  const button = await action.start(socket, world);

  goWrong(world, socket);
  button.tap();
  for (let waited = 0; waited < longTime; waited += tapInterval) {
    if (!button.isToldDone()) button.tap();
    await vi.advanceTimersByTimeAsync(tapInterval);
  }
  // What was garbled is reported, and rightly so.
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

/** And again after each break, as the app does. */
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
