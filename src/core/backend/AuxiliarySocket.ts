import { reportError } from "@/core/diagnostics/reportError";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after, every } from "@/core/time/timers";
import { AnswerStream } from "./AnswerStream";
import type { CorvexSocketChannel, OpenChannel } from "./CorvexSocketChannel";
import type { Json, JsonObject } from "./protocol";

const reconnectDelay = 3000;
/** Every tenth reconnect waits `rest` ms longer, even if earlier ones succeeded. */
const attemptsInARow = 10;
const rest = 180_000;
/** How long a command waits for a connection, in seconds. */
const timeoutSeconds = 10;

/** Configures an `AuxiliarySocket` for one kind of live data. */
export interface Feed {
  readonly name: string;
  /** The URL to connect to; `undefined` while the feed is switched off. Read on each connect. */
  readUrl(): string | undefined;
  /** Emitted on each reconnect, as a sign to subscribe again. */
  readonly reconnectMarker: JsonObject;
  prepare?(command: JsonObject): JsonObject;
  /** Builds an answer for a command that couldn't be sent. */
  failureOf(command: JsonObject): JsonObject | undefined;
  /** Whether a command without a connection fails at once instead of waiting for one. */
  readonly failsAtOnce?: boolean;
}

/** A second connection beside the backend's, for one kind of live data. It reconnects by itself. */
export class AuxiliarySocket extends ChangeNotifier {
  readonly answers = new AnswerStream<Json>();
  private channel: CorvexSocketChannel | undefined;
  private url?: string;
  private attempts = 0;
  private isPaused = false;

  constructor(
    private readonly feed: Feed,
    private readonly openChannel: OpenChannel,
  ) {
    super();
  }

  /** Does nothing if the feed is switched off, or already connected to its current URL. */
  start() {
    const url = this.feed.readUrl();
    if (!url || url === this.url) return;
    if (this.url) return this.reconnect();
    this.own(() => this.channel?.close());
    this.connect();
  }

  /**
   * Sends a command. Without a connection, the command waits for one, and is dropped once `isWanted`
   * returns false; for feeds with `failsAtOnce`, it fails instead.
   */
  send(command: JsonObject, isWanted = () => true) {
    if (!this.url) return;
    const prepared = this.feed.prepare?.(command) ?? command;
    if (this.channel) this.channel.send(JSON.stringify(prepared));
    else if (this.feed.failsAtOnce) this.fail(command);
    else this.waitForChannel(prepared, isWanted);
  }

  /**
   * Disconnects, or connects again and then emits the `reconnectMarker`. For feeds without an
   * "unsubscribe", which send data until the connection closes.
   */
  setPaused(isPaused: boolean) {
    if (isPaused === this.isPaused) return;
    this.isPaused = isPaused;
    this.disposeOwned("reconnect");
    if (!isPaused) {
      if (this.url) this.connect();
      return;
    }
    const { channel } = this;
    this.channel = undefined;
    channel?.close();
  }

  /** Replaces the connection, as when the network is back. Also cuts a long pause short. */
  reconnect() {
    if (this.channel) this.lose();
    else if (this.url) this.connectAfter(reconnectDelay);
  }

  private connect() {
    const url = this.feed.readUrl();
    if (this.isPaused) {
      this.url = url ?? this.url;
      return;
    }
    // Check again later: the feed may be off for this player, and on for the next.
    if (!url) return this.connectAfter(reconnectDelay);
    const isCurrent = () => this.channel === channel;
    const channel = this.openChannel(url, {
      onMessage: (text) => {
        if (isCurrent()) this.onMessage(text);
      },
      onClosed: () => {
        if (isCurrent()) this.lose();
      },
    });
    this.channel = channel;
    const isFirst = !this.url;
    this.url = url;
    if (!isFirst) this.answers.emit(this.feed.reconnectMarker);
  }

  private onMessage(text: string) {
    try {
      this.answers.emit(JSON.parse(text));
    } catch (error) {
      reportError(error, this.feed.name);
    }
  }

  private lose() {
    const { channel } = this;
    this.channel = undefined;
    channel?.close();
    this.attempts += 1;
    const isTired = this.attempts === attemptsInARow;
    if (isTired) this.attempts = 0;
    this.connectAfter(isTired ? reconnectDelay + rest : reconnectDelay);
  }

  private connectAfter(ms: number) {
    this.own(
      after(ms, () => this.connect()),
      "reconnect",
    );
  }

  private waitForChannel(command: JsonObject, isWanted: () => boolean) {
    let seconds = 0;
    const dispose = this.own(
      every(1000, () => {
        if (!isWanted()) return dispose();
        seconds += 1;
        if (!this.channel && seconds < timeoutSeconds) return;
        dispose();
        if (this.channel) this.channel.send(JSON.stringify(command));
        else this.fail(command);
      }),
    );
  }

  private fail(command: JsonObject) {
    const failure = this.feed.failureOf(command);
    if (failure) this.answers.emit(failure);
  }
}
