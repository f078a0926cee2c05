import { siteConfig } from "@/core/config/siteConfig";
import { reportError } from "@/core/diagnostics/reportError";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { watchConnectivity } from "@/core/platform/connectivity";
import { runningPlatform } from "@/core/platform/runningPlatform";
import { isAppVisible, watchAppVisibility } from "@/core/platform/watchAppVisibility";
import { currentCurrency, setCurrentCurrency } from "@/core/session/currentCurrency";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import { AnswerStream } from "./AnswerStream";
import type { Backend } from "./Backend";
import { CommandQueue } from "./CommandQueue";
import { ConnectionWatchdog } from "./ConnectionWatchdog";
import type { CorvexSession } from "./CorvexSession";
import type { CorvexSocketChannel, OpenChannel } from "./CorvexSocketChannel";
import { CurrencyLoader } from "./CurrencyLoader";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import { buildMobileKeyValidation } from "./mobileKey";
import type { NetworkLog } from "./NetworkLog";
import { type PartnerConfig, setPartnerConfig } from "./PartnerConfig";
import type { Command } from "./protocol";
import { RequestIds } from "./RequestIds";
import { readAnswer } from "./readAnswer";
import { readCorvexSession } from "./readCorvexSession";
import { type BeforeSend, type OnOutcome, sendRequest } from "./sendRequest";
import { reconnectAnswer } from "./syntheticAnswers";
import type { AnswerSize } from "./uploadTime";

/** From a lost connection to the next attempt. */
const reconnectDelay = 3000;

/**
 * Timeout in ms for a server that accepts the connection and then sends no session. The cause may be a
 * slow connection, so each further attempt gets this much more.
 */
const firstSessionTime = 10_000;
const longestSessionTime = 60_000;

/**
 * In ms. After a longer absence, what the pages show is old unless the connection has lived on. So until
 * a ping is answered, the app counts as disconnected.
 */
const longestTrust = 60_000;

/** A ping: a request without side effects that shows whether the connection is alive. */
const ping: Command = {
  command: "get",
  params: { source: "betting", what: { sport: "@count" } },
  rid: "LINE_CHECK",
};

/** In ms. If nothing arrives for this long, a ping shows whether the connection has died. */
const silenceBeforePing = 15_000;

/**
 * Asks for nothing, and not the sports service: if only that is dead, the connection isn't. It has its own
 * `rid`, since a late answer must not pass for that of `ping`.
 */
const silencePing: Command = {
  command: "get",
  params: { source: "config.currency", what: {} },
  rid: "SILENCE_CHECK",
};

/** Notified when a session begins or ends. */
export interface SessionWatcher {
  sessionChanged(session: CorvexSession): void;
  sessionClosed(): void;
}

/**
 * The app's one connection to the backend. Keeps a session open for as long as the app runs: reconnects
 * by itself, and then emits "RECONNECT".
 */
export class CorvexSocket extends ChangeNotifier implements Backend {
  readonly answers = new AnswerStream();
  readonly requestIds = new RequestIds(this.answers);
  readonly queue: CommandQueue;
  private readonly currencies = new CurrencyLoader(this);
  watcher?: SessionWatcher;
  /**
   * Called when the connection has died without closing: the phone's other connections may be dead, too.
   */
  onDeadConnection?: () => void;
  /** False from a disconnect until the next session, and while a long absence leaves it in doubt. */
  isConnected = true;
  /** The app has ended the last session on purpose, and the next one is being opened. */
  isRenewing = false;
  session: CorvexSession | undefined;

  private channel: CorvexSocketChannel | undefined;
  private stopWaiting?: Disposer;
  private sessionTime = firstSessionTime;
  private leftAt = 0;
  /** When the last message arrived, in `performance.now()` time. */
  private heardAt = 0;
  private readonly watchdog = new ConnectionWatchdog(() => {
    this.lose();
    this.onDeadConnection?.();
  });
  private ready?: Promise<void>;
  private becomeReady?: () => void;

  constructor(
    private readonly openChannel: OpenChannel,
    readonly sessionUid: string,
    private readonly networkLog: NetworkLog,
  ) {
    super();
    this.queue = new CommandQueue(this, this.answers, networkLog);
    this.own(() => this.queue.dispose());
    this.own(() => this.currencies.dispose());
    this.own(() => this.watchdog.end());
    this.own(() => this.channel?.close());
  }

  get isOpen() {
    return this.channel !== undefined;
  }

  /**
   * Connects on the first call. The promise resolves with the first session, the first failure or
   * `goAhead`, whichever comes first.
   */
  init(): Promise<void> {
    this.ready ??= new Promise((resolve) => {
      this.becomeReady = resolve;
      this.own(this.answers.addListener((answer) => this.onAnswer(answer)));
      this.own(watchAppVisibility((isVisible) => this.onVisibility(isVisible)));
      this.own(watchConnectivity((isReachable) => isReachable || this.sendPing()));
      this.connect();
    });
    return this.ready;
  }

  send(command: Command) {
    this.queue.add(command);
  }

  request(command: Command, onOutcome: OnOutcome, size?: AnswerSize): Disposer {
    return sendRequest(this, command, onOutcome, size);
  }

  /**
   * No other message arrives while photos download, so ping first: otherwise a dead connection would go
   * unnoticed for that long.
   */
  expectPhotos(rid: string) {
    this.queue.sendLogged(ping, this.session?.sid);
    this.watchdog.expectPhotos(rid);
  }

  sendNow(command: Command, beforeSend: BeforeSend) {
    this.queue.add(command, beforeSend);
  }

  transmit(text: string, isAnswered: boolean) {
    this.channel?.send(text);
    this.watchdog.noteSent(text, isAnswered);
  }

  /**
   * Resolves `init` before there is a session, so that the pages open. The first session is then
   * announced with "RECONNECT", like any other.
   */
  goAhead() {
    this.settleReady();
  }

  /** Ends the session and opens a new one, as after a disconnect. */
  resetSession() {
    // Without a connection, a reconnect is already scheduled, or start-up will connect.
    if (!this.channel) return;
    this.isRenewing = true;
    this.lose();
  }

  /**
   * Call it when the phone has internet again: the connection may look open and be dead. It isn't if it
   * has answered since the outage, and then orders may be under way on it.
   */
  renewAfterOutage() {
    const { session, watchdog } = this;
    if (session && !watchdog.isPaused && !watchdog.isChecking) this.sendPing();
    else this.resetSession();
  }

  private connect() {
    // Ignores events of a channel that was replaced.
    const isCurrent = () => this.channel === channel;
    const channel = this.openChannel(siteConfig().corvex.url, {
      onMessage: (text) => {
        if (isCurrent()) this.onMessage(text);
      },
      onClosed: () => {
        if (isCurrent()) this.onClosed();
      },
    });
    this.channel = channel;
    this.stopWaiting = this.own(after(this.sessionTime, () => this.onNoSession()));

    const request = this.buildSessionRequest();
    this.networkLog.addRequest(request);
    channel.send(JSON.stringify(request));
  }

  private connectAfter(ms: number) {
    this.own(
      after(ms, () => this.connect()),
      "reconnect",
    );
  }

  private onClosed() {
    // The server may have closed the connection while the app was in the background, and say so only at
    // our next message.
    const hasDiedAway = this.watchdog.isChecking;
    this.lose();
    if (hasDiedAway) this.onDeadConnection?.();
  }

  private onNoSession() {
    const more = Math.min(this.sessionTime + firstSessionTime, longestSessionTime);
    // In the background the phone may have suspended the app: then the connection isn't to blame.
    if (isAppVisible()) this.sessionTime = more;
    this.lose();
  }

  private buildSessionRequest(): Command {
    return {
      command: "request_session",
      params: {
        site_id: siteConfig().partner.id,
        source: runningPlatform === "ios" ? 103 : 102,
        language: languageCodeFor("long"),
        afec: this.sessionUid,
      },
      rid: "CREATE_SESSION",
    };
  }

  private onVisibility(isVisible: boolean) {
    if (!isVisible) {
      this.leftAt = Date.now();
      return this.watchdog.pause();
    }
    const { session, watchdog } = this;
    const hasBrokenAway = watchdog.isPaused && !session;
    if (watchdog.isPaused && Date.now() - this.leftAt > longestTrust) {
      this.setConnected(false);
      if (!this.channel) this.connectAfter(0);
    }
    watchdog.isPaused = false;
    this.sendPing();
    if (hasBrokenAway) this.onDeadConnection?.();
  }

  /**
   * Checks the connection. Also called when the phone reports no internet: the phone's own check may
   * fail while the backend is still reachable.
   */
  private sendPing() {
    const { session, watchdog } = this;
    if (!session || watchdog.isPaused || watchdog.isChecking) return;
    watchdog.beginCheck();
    // Bypasses the CAPTCHA gate, which may take minutes.
    this.queue.sendLogged(ping, session.sid);
    watchdog.yieldsToOrders = !this.isConnected;
  }

  /** Looks again when the present silence would be long enough: messages come many times a second. */
  private watchSilence() {
    const { session, watchdog } = this;
    if (!session) return;
    const rest = this.heardAt + silenceBeforePing - performance.now();
    if (rest <= 0 && !watchdog.isPaused && !watchdog.isWaiting) {
      this.queue.sendLogged(silencePing, session.sid);
      watchdog.yieldsToOrders = true;
    }
    this.own(
      after(rest > 0 ? rest : silenceBeforePing, () => this.watchSilence()),
      "silence",
    );
  }

  private onMessage(text: string) {
    this.watchdog.noteMessage();
    this.heardAt = performance.now();
    try {
      const answer = readAnswer(text);
      // Log before emitting: listeners may merge later pushes into this very data.
      this.networkLog.addMessage(answer, text);
      this.answers.emit(answer);
    } catch (error) {
      reportError(error, "backend message");
    }
  }

  private onAnswer(answer: CustomCorvexAnswer) {
    if (answer.isFromClient) this.networkLog.addResponse(answer);
    if (answer.rid === ping.rid) {
      this.watchdog.endCheck();
      if (this.session) this.setConnected(true);
    }
    this.watchdog.noteAnswer(answer.rid);
    // A repeated answer doesn't begin a new session: requests in flight must go on.
    if (answer.rid !== "CREATE_SESSION" || this.session) return;
    if (answer.error) this.lose();
    else this.begin(readCorvexSession(answer.data));
  }

  private begin(session: CorvexSession) {
    this.stopWaiting?.();
    this.sessionTime = firstSessionTime;
    this.session = session;
    this.watchSilence();
    if (siteConfig().partner.useRecaptchaKey.enabled) {
      this.send(buildMobileKeyValidation(session.sid));
    }
    this.watcher?.sessionChanged(session);
    this.applyPartnerConfig(session.partnerConfig);
    this.isConnected = true;
    this.isRenewing = false;
    this.notify();
    if (this.becomeReady) this.settleReady();
    else this.answers.emit(reconnectAnswer());
  }

  private applyPartnerConfig(config: PartnerConfig) {
    setPartnerConfig(config);
    if (!currentCurrency()) setCurrentCurrency(config.currency);
    this.currencies.load(config.supportedCurrencies);
  }

  private lose() {
    const { channel, session } = this;
    this.channel = undefined;
    this.session = undefined;
    channel?.close();
    this.stopWaiting?.();
    this.watchdog.end();
    // A session in doubt: the player is back after a long absence, and waits.
    this.connectAfter(session && !this.isConnected ? 0 : reconnectDelay);
    this.watcher?.sessionClosed();
    this.isConnected = false;
    this.notify();
    // Only requests of an ended session are lost. If connecting has failed again, there was none, and
    // commands may still wait for the next one.
    if (session) this.requestIds.endSession();
    this.settleReady();
  }

  private setConnected(next: boolean) {
    if (this.isConnected === next) return;
    this.isConnected = next;
    this.notify();
  }

  private settleReady() {
    this.becomeReady?.();
    this.becomeReady = undefined;
  }
}
