import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { LoggedAnswer, LoggedRequest, NetworkLogEntry } from "./NetworkLogEntry";
import type { Json } from "./protocol";
import { readAnswer } from "./readAnswer";
import { copyForNetworkLog } from "./redaction/copyForNetworkLog";
import { redactString } from "./redaction/redactString";

const maxEntries = 500;

/** How many values of a message are logged. Dozens of pushes arrive per second, so fewer of each. */
const maxValues = { message: 5000, long: 500, push: 200 };

/**
 * Maximum length of a message that is kept as text until somebody opens the log. Some have millions of
 * characters.
 */
const longestUnread = 20_000;

/** Recent network traffic for the developer pages, newest last. Contains no personal data. */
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
   * Logs an answer together with the text that it was parsed from. Dozens arrive per second and hardly
   * anybody looks, so all but very long ones are only parsed and copied when shown.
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

/** Names of commands stay as they are. URLs lose their query, which may contain what a player typed. */
const redactName = (rid: string) =>
  rid.includes("/") ? redactString(rid.replace(/\?.*/, "?<redacted>")) : rid;
