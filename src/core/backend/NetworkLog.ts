import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { LoggedAnswer, LoggedRequest, NetworkLogEntry } from "./NetworkLogEntry";
import type { Json } from "./protocol";
import { readAnswer } from "./readAnswer";
import { copyForNetworkLog } from "./redaction/copyForNetworkLog";
import { redactString } from "./redaction/redactString";

const maxEntries = 500;

/** How many values of one message are kept. Pushes come by the dozen a second, so less of each. */
const maxValues = { message: 5000, long: 500, push: 200 };

/** How many letters of a message may wait in memory for somebody who looks. Some have millions. */
const longestUnread = 20_000;

/** What went over the network lately, newest last, for the developer pages. It tells of no player. */
export class NetworkLog extends ChangeNotifier {
  entries: readonly NetworkLogEntry[] = [];

  addRequest({ rid, ...request }: LoggedRequest) {
    const copy = copyForNetworkLog(request, maxValues.message) as LoggedRequest;
    this.add({ kind: "request", request: { rid: rid && redactName(rid), ...copy } });
  }

  addResponse({ rid, error = false, data }: LoggedAnswer) {
    const copy = copyForNetworkLog(data, rid === "0" ? maxValues.push : maxValues.long);
    this.add({ kind: "response", answer: { rid: redactName(rid), error, data: copy } });
  }

  /**
   * An answer with the text that it was read from. Dozens come in a second, and hardly ever does
   * anybody look at them: all but the long ones are read again for who does.
   */
  addMessage(answer: LoggedAnswer, text: string) {
    if (text.length > longestUnread) this.addResponse(answer);
    else this.add({ kind: "response", answer: readLater(answer.rid, answer.error ?? false, text) });
  }

  clear() {
    this.entries = [];
    this.notify();
  }

  private add(entry: NetworkLogEntry) {
    this.entries = this.entries.slice(1 - maxEntries).concat(entry);
    this.notify();
  }
}

function readLater(rid: string, error: boolean, text: string): LoggedAnswer {
  let copy: Json | undefined;
  return {
    rid: redactName(rid),
    error,
    get data() {
      const max = rid === "0" ? maxValues.push : maxValues.message;
      copy ??= copyForNetworkLog(readAnswer(text).data, max);
      return copy;
    },
  };
}

/** The name of a command stays as it is, however long; an address may hold what a player typed. */
const redactName = (rid: string) =>
  rid.includes("/") ? redactString(rid.replace(/\?.*/, "?<redacted>")) : rid;
