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
 * A server that accepts us and then says nothing is as good as none. But it may be the line that is
 * slow, so each time that this was too short, the next try has as much more.
 */
const firstSessionTime = 10_000;
const longestSessionTime = 60_000;

/** Shows whether the line still lives, and changes nothing. */
const ping: Command = {
  command: "get",
  params: { source: "betting", what: { sport: "@count" } },
  rid: "LINE_CHECK",
};

/** What must know of every new and every ended session. */
export interface SessionWatcher {
  sessionChanged(session: CorvexSession): void;
  sessionClosed(): void;
}

/**
 * The app's one connection to the backend. It keeps a session open for as long as the app runs:
 * after every break it connects again by itself and tells so with "RECONNECT".
 */
export class CorvexSocket extends ChangeNotifier implements Backend {
  readonly answers = new AnswerStream();
  readonly requestIds = new RequestIds(this.answers);
  readonly queue: CommandQueue;
  private readonly currencies = new CurrencyLoader(this);
  watcher?: SessionWatcher;
  /** The phone's other connections may have died with this one, without a word. */
  onDeadConnection?: () => void;
  /** False from a break until the next session. */
  isConnected = true;
  /** The app itself ended the last session, and the next is on its way. */
  isRenewing = false;
  session: CorvexSession | undefined;

  private channel: CorvexSocketChannel | undefined;
  private stopWaiting?: Disposer;
  private sessionTime = firstSessionTime;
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
   * Connects, the first time. Resolves with the first session, the first failure or `goAhead`,
   * whichever comes first.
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

  /** While photos come, nothing else does. So a line that is dead already has to show it before. */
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

  /** The pages open before the first session. It's told then like any other, with "RECONNECT". */
  goAhead() {
    this.settleReady();
  }

  /** Ends the session for a fresh one, which follows like after any break. */
  resetSession() {
    // Without a connection the next one is on its way already, or start-up will open it.
    if (!this.channel) return;
    this.isRenewing = true;
    this.lose();
  }

  private connect() {
    // What a channel tells after it was given up concerns nobody any more.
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

  private onClosed() {
    // To the first word after the background, a server may answer that it has long given up the line.
    const hasDiedAway = this.watchdog.isChecking;
    this.lose();
    if (hasDiedAway) this.onDeadConnection?.();
  }

  private onNoSession() {
    const more = Math.min(this.sessionTime + firstSessionTime, longestSessionTime);
    // Out of sight, a phone may have stopped the app: that tells nothing of the line.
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
    if (!isVisible) return this.watchdog.pause();
    const { session, watchdog } = this;
    const hasBrokenAway = watchdog.isPaused && !session;
    watchdog.isPaused = false;
    this.sendPing();
    if (hasBrokenAway) this.onDeadConnection?.();
  }

  /** Where a phone can't reach what it asks for the internet, the backend may be there all the same. */
  private sendPing() {
    const { session, watchdog } = this;
    if (!session || watchdog.isPaused || watchdog.isChecking) return;
    watchdog.beginCheck();
    // Past the gate: a proof may take minutes.
    this.queue.sendLogged(ping, session.sid);
  }

  private onMessage(text: string) {
    this.watchdog.noteMessage();
    try {
      const answer = readAnswer(text);
      // Before anyone hears it: whoever follows the answer's own data merges the news into them.
      this.networkLog.addMessage(answer, text);
      this.answers.emit(answer);
    } catch (error) {
      reportError(error, "backend message");
    }
  }

  private onAnswer(answer: CustomCorvexAnswer) {
    if (answer.isFromClient) this.networkLog.addResponse(answer);
    if (answer.rid === ping.rid) this.watchdog.endCheck();
    this.watchdog.noteAnswer(answer.rid);
    // One that comes twice is still the same session, and what was asked in it goes on.
    if (answer.rid !== "CREATE_SESSION" || this.session) return;
    if (answer.error) this.lose();
    else this.begin(readCorvexSession(answer.data));
  }

  private begin(session: CorvexSession) {
    this.stopWaiting?.();
    this.sessionTime = firstSessionTime;
    this.session = session;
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
    this.own(
      after(reconnectDelay, () => this.connect()),
      "reconnect",
    );
    this.watcher?.sessionClosed();
    this.isConnected = false;
    this.notify();
    // What was given since then waits for the next session, however many attempts that takes.
    if (session) this.requestIds.endSession();
    this.settleReady();
  }

  private settleReady() {
    this.becomeReady?.();
    this.becomeReady = undefined;
  }
}
