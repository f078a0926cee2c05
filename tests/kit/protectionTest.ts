import { vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { unconfirmedOrders } from "@/core/backend/unconfirmedOrders";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { clearSessionValues } from "@/features/auth/sessionValues";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { World } from "../../sandbox/World";
import { channelTo } from "./channelTo";
import { FakePhone } from "./FakePhone";
import { type GoWrong, longTime, tapInterval, tryEachFault } from "./faultTest";
import { takeErrors } from "./reportedErrors";

/** Something that protects a player, as they order it. */
export interface ProtectionAction {
  /** The command that does it. */
  readonly command: string;
  /** Brings everything to the moment before the tap. "demo" is logged in. */
  start(backend: CorvexSocket, session: UserSessionController, world: World): ProtectionButton;
  /** Whether the backend holds the player to it. */
  isInForce(world: World): boolean;
  /** Titles of alerts that nobody may read meanwhile. */
  readonly forbidden?: readonly string[];
  /** A tap without a connection comes to nothing, as the player sees. */
  readonly needsConnection?: boolean;
}

export interface ProtectionButton {
  tap(): void;
  /** Whether the player was told, or can read, that it's in force. */
  isToldInForce(): boolean;
  dispose(): void;
}

/** Here nothing leaves before the next connection, which is soon there. */
const shortBreaks = ["there is no connection", "the connection breaks while a person is proved"];

/**
 * The test for whatever protects a player. They tap once, or again and again for as long as it seems
 * not to have worked, while each thing goes wrong that can, at each moment. Told as in force, but isn't:
 * never. In force, but told otherwise: never. Not in force, although they tapped until told so, or
 * nothing was missing but a connection: never.
 */
export async function protectionTest(action: ProtectionAction) {
  for (const taps of ["once", "until it works"] as const) {
    await tryEachFault(action.command, (goWrong, name) =>
      tryOnce(
        action,
        goWrong,
        taps === "once",
        !action.needsConnection && shortBreaks.includes(name),
      ),
    );
  }
}

async function tryOnce(
  action: ProtectionAction,
  goWrong: GoWrong,
  tapsOnce: boolean,
  isBackSoon: boolean,
): Promise<string | undefined> {
  const world = new World();
  const phone = new FakePhone();
  unconfirmedOrders.keepIn(phone.preferences);
  const socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
  socket.init();
  await vi.advanceTimersByTimeAsync(10);
  const reset = () => socket.resetSession();
  const session = new UserSessionController(socket, phone.preferences, phone.secureStore, reset);
  session.start();
  await vi.advanceTimersByTimeAsync(10);
  session.loginWithCredentials("demo", "demo");
  await vi.advanceTimersByTimeAsync(50);
  // The rest of the app talks, too: a silent line would be given up.
  const talk = setInterval(() => socket.send({ command: "get", rid: "TALK" }), 10_000);
  const button = action.start(socket, session, world);
  await vi.advanceTimersByTimeAsync(50);

  let fault: string | undefined;
  const stopReading = alertQueue.addListener(() => {
    const wrong = alertQueue.alerts.find(({ title }) => action.forbidden?.includes(title));
    if (wrong) fault ??= `told "${wrong.title}"`;
  });
  goWrong(world, socket);
  button.tap();
  for (let waited = 0; waited < longTime; waited += tapInterval) {
    if (!tapsOnce && !button.isToldInForce()) button.tap();
    await vi.advanceTimersByTimeAsync(tapInterval);
    if (button.isToldInForce() && !action.isInForce(world)) fault ??= "told as in force, but isn't";
  }
  // What was garbled is reported, and rightly so.
  const [error] = takeErrors().filter(({ where }) => where !== "backend message");
  if (error) fault = `${error.error}`;
  if (action.isInForce(world) && !button.isToldInForce()) fault ??= "in force, but told otherwise";
  if ((!tapsOnce || isBackSoon) && !action.isInForce(world))
    fault ??= "not in force with the last tap";
  if (world.faults.list.length > 0) fault = `never happened: is "${action.command}" the command?`;

  stopReading();
  button.dispose();
  clearInterval(talk);
  session.dispose();
  socket.dispose();
  clearSessionValues();
  vi.runOnlyPendingTimers();
  alertQueue.reset();
  toastQueue.reset();
  return fault;
}
