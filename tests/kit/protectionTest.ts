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

/** An action under test that protects a player, such as a limit or a break. */
export interface ProtectionAction {
  /** The command that the action sends. */
  readonly command: string;
  /** Prepares everything up to the tap. "demo" is logged in. */
  start(backend: CorvexSocket, session: UserSessionController, world: World): ProtectionButton;
  /** Whether the backend enforces the limit or break. */
  isInForce(world: World): boolean;
  /** Titles of alerts that mustn't appear during the test. */
  readonly forbidden?: readonly string[];
  /**
   * Set if a tap without a connection does nothing, and the player sees that. Otherwise the command is
   * sent after the reconnect.
   */
  readonly needsConnection?: boolean;
}

export interface ProtectionButton {
  tap(): void;
  /** Whether the app tells or shows the player that the limit or break applies. */
  isToldInForce(): boolean;
  dispose(): void;
}

/** Faults before the command is sent, which only delay it until the reconnect. */
const shortBreaks = ["there is no connection", "the connection breaks during the CAPTCHA"];

/**
 * The test for everything that protects players. They tap once, or again for as long as it seems to have
 * failed, while each kind of fault happens at each moment. Fails if it's reported as in force but isn't,
 * or is in force but reported otherwise. It must also be in force in the end if the player kept tapping,
 * or if only the connection was missing.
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
  // Keeps messages coming, as the rest of the app does: a silent connection would time out.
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
  // Garbled messages are rightly reported as errors.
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
