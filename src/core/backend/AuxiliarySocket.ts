import { reportError } from "@/core/diagnostics/reportError";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after, every } from "@/core/time/timers";
import { AnswerStream } from "./AnswerStream";
import type { CorvexSocketChannel, OpenChannel } from "./CorvexSocketChannel";
import type { Json, JsonObject } from "./protocol";

const reconnectDelay = 3000;
/** After this many reconnections the server gets a rest. */
const attemptsInARow = 10;
const rest = 180_000;
/** How long a command waits for a connection, in seconds. */
const timeoutSeconds = 10;

/** What tells one auxiliary feed from another. */
export interface Feed {
  readonly name: string;
  /** Where to connect; nothing while the feed is switched off. Asked at every connection. */
  readUrl(): string | undefined;
  /** Published at every connection after the first: subscribe again. */
  readonly reconnectMarker: JsonObject;
  prepare?(command: JsonObject): JsonObject;
  /** What stands in for the answer to a command that could not be sent. */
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
  private isResting = false;

  constructor(
    private readonly feed: Feed,
    private readonly openChannel: OpenChannel,
  ) {
    super();
  }

  /** Does nothing while the feed is switched off, or when it runs already at its address of today. */
  start() {
    const url = this.feed.readUrl();
    if (!url || url === this.url) return;
    if (this.url) return this.reconnect();
    this.own(() => this.channel?.close());
    this.connect();
  }

  /** A command that has to wait for a connection leaves only if it's still wanted by then. */
  send(command: JsonObject, isWanted = () => true) {
    if (!this.url) return;
    const prepared = this.feed.prepare?.(command) ?? command;
    if (this.channel) this.channel.send(JSON.stringify(prepared));
    else if (this.feed.failsAtOnce) this.fail(command);
    else this.waitForChannel(prepared, isWanted);
  }

  /**
   * For feeds that know no "unsubscribe": without a connection, they tell nothing. The next one is announced
   * like any other.
   */
  setResting(isResting: boolean) {
    if (isResting === this.isResting) return;
    this.isResting = isResting;
    this.disposeOwned("reconnect");
    if (!isResting) {
      if (this.url) this.connect();
      return;
    }
    const { channel } = this;
    this.channel = undefined;
    channel?.close();
  }

  /** Ends the connection for a fresh one, as when the network is back. Then the server's rest is over. */
  reconnect() {
    if (this.channel) this.lose();
    else if (this.url) this.connectAfter(reconnectDelay);
  }

  private connect() {
    const url = this.feed.readUrl();
    if (this.isResting) {
      this.url = url ?? this.url;
      return;
    }
    // It may be off for this player, and on for the next.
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
