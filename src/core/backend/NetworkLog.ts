import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { LoggedAnswer, LoggedRequest, NetworkLogEntry } from "./NetworkLogEntry";
import type { Json } from "./protocol";
import { copyForNetworkLog } from "./redaction/copyForNetworkLog";
import { redactString } from "./redaction/redactString";

const mostEntries = 500;

/** How many values of one message are kept. Pushes come by the dozen a second, so less of each. */
const mostValues = { message: 5000, push: 200 };

/** What went over the network lately, newest last, for the developer pages. It tells of no player. */
export class NetworkLog extends ChangeNotifier {
  entries: readonly NetworkLogEntry[] = [];

  addRequest({ rid, ...request }: LoggedRequest) {
    const copy = copyForNetworkLog(request, mostValues.message) as LoggedRequest;
    this.add({ kind: "request", request: { rid: rid && redactName(rid), ...copy } });
  }

  /**
   * Dozens come in a second, and hardly ever does anybody look at them: they are read for who does.
   * By then `readData` has to find the data as they came.
   */
  addResponse({ rid, error = false }: Omit<LoggedAnswer, "data">, readData: () => unknown) {
    const most = rid === "0" ? mostValues.push : mostValues.message;
    let copy: Json | undefined;
    const answer = {
      rid: redactName(rid),
      error,
      get data() {
        copy ??= copyForNetworkLog(readData(), most);
        return copy;
      },
    };
    this.add({ kind: "response", answer });
  }

  private add(entry: NetworkLogEntry) {
    this.entries = this.entries.slice(1 - mostEntries).concat(entry);
    this.notify();
  }
}

/** The name of a command stays as it is, however long; an address may hold what a player typed. */
const redactName = (rid: string) =>
  rid.includes("/") ? redactString(rid.replace(/\?.*/, "?<redacted>")) : rid;
