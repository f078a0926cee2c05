import { siteConfig } from "@/core/config/siteConfig";
import { log } from "@/core/diagnostics/log";
import { reportError } from "@/core/diagnostics/reportError";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { every } from "@/core/time/timers";
import type { AnswerStream } from "./AnswerStream";
import type { CorvexSession } from "./CorvexSession";
import type { NetworkLog } from "./NetworkLog";
import type { Command } from "./protocol";
import { pruneNullParams } from "./pruneNullParams";
import type { BeforeSend } from "./sendRequest";
import { captchaBlockedAnswer, notSentAnswer } from "./syntheticAnswers";

/** How long a command waits for a session and a connection, in seconds. */
const timeoutSeconds = 10;

/** The connection as the queue sees it. */
export interface CommandTransport {
  readonly session: CorvexSession | undefined;
  readonly isOpen: boolean;
  transmit(text: string, isAnswered: boolean): void;
}

/** The CAPTCHA check that commands must pass before they're sent. */
export interface CommandGate {
  /** Resolves with the command to send, or with `undefined` if it must not be sent. */
  protectCommand(command: Command): Promise<Command | undefined>;
}

/**
 * Queues all commands on their way to the connection. They pass the gate one by one, and each is only
 * sent in the session in which it was given. With a mobile key, they skip the gate, and a command given
 * without a session waits for one.
 *
 * A command that can't be sent gets an answer made by the client. If its session has ended it gets none,
 * since "RECONNECT" follows.
 */
export class CommandQueue extends ChangeNotifier {
  gate?: CommandGate;
  private last: Promise<void> = Promise.resolve();

  constructor(
    private readonly transport: CommandTransport,
    private readonly answers: AnswerStream,
    private readonly networkLog: NetworkLog,
  ) {
    super();
  }

  /** With `beforeSend` it's a request, which is sent in this session or never. */
  add(given: Command, beforeSend?: BeforeSend) {
    const command = pruneNullParams(given);
    const sid = this.transport.session?.sid;
    // With a mobile key (see `computeMHash`), the app validates each session once, and commands needn't
    // pass the CAPTCHA gate.
    if (siteConfig().partner.useRecaptchaKey.enabled && (sid !== undefined || !beforeSend)) {
      this.sendLogged(command, beforeSend && sid, beforeSend);
      return;
    }
    this.last = this.last
      .then(() => this.passGate(command, sid, beforeSend))
      .catch((error) => {
        // An error in one command must not block the queue.
        reportError(error, "command queue");
        if (!this.isOver(sid)) this.answerBlocked(command);
      });
  }

  /**
   * Sends a command without passing the CAPTCHA gate. With a `sid`, only if that session is still open.
   */
  sendLogged(command: Command, sid?: string, beforeSend?: BeforeSend) {
    this.networkLog.addRequest(command);
    if (!this.transport.session || !this.transport.isOpen) this.waitForSession(command, sid);
    else if (this.isOver(sid)) this.answerNotSent(command);
    else this.transmit(command, beforeSend);
  }

  private async passGate(command: Command, sid: string | undefined, beforeSend?: BeforeSend) {
    if (sid === undefined) {
      log("corvex", `Dropped ${nameOf(command)} because no session is active.`);
      this.answerNotSent(command);
      return;
    }
    const passed = this.isOver(sid) ? undefined : await this.protect(command);
    if (this.isOver(sid)) {
      // Don't answer the command: another request may have its `rid` by now, and the sender was told
      // when the session ended.
      log("corvex", `Dropped ${nameOf(command)} because the session changed.`);
    } else if (passed) {
      this.sendLogged(passed, sid, beforeSend);
    } else {
      log("corvex", `Blocked ${nameOf(command)}: CAPTCHA verification did not complete.`);
      this.answerBlocked(command);
    }
  }

  private async protect(command: Command): Promise<Command | undefined> {
    if (!this.gate) return this.transport.session?.recaptchaEnabled ? undefined : command;
    try {
      return await this.gate.protectCommand(command);
    } catch (error) {
      log("corvex", `Unexpected gate failure for ${nameOf(command)}: ${kindOf(error)}.`);
      return undefined;
    }
  }

  private waitForSession(command: Command, sid: string | undefined) {
    let seconds = 0;
    const dispose = this.own(
      every(1000, () => {
        seconds += 1;
        if (this.transport.session && this.transport.isOpen) {
          dispose();
          if (this.isOver(sid)) this.answerNotSent(command);
          else this.transmit(command);
        } else if (seconds === timeoutSeconds) {
          dispose();
          this.answerNotSent(command);
        }
      }),
    );
  }

  private transmit(command: Command, beforeSend: BeforeSend = () => true) {
    const text = JSON.stringify(command);
    if (beforeSend()) this.transport.transmit(text, command.rid !== undefined);
  }

  private isOver(sid: string | undefined) {
    return sid !== undefined && this.transport.session?.sid !== sid;
  }

  private answerBlocked({ rid }: Command) {
    if (rid) this.answers.emit(captchaBlockedAnswer(rid));
  }

  private answerNotSent({ rid }: Command) {
    if (rid !== undefined) this.answers.emit(notSentAnswer(rid));
  }
}

const nameOf = ({ command, rid = "-" }: Command) => `command=${command} rid=${rid}`;

const kindOf = (error: unknown) => (error instanceof Error ? error.name : typeof error);
