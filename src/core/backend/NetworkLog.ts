import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { LoggedAnswer, LoggedRequest, NetworkLogEntry } from "./NetworkLogEntry";
import { copyForNetworkLog } from "./redaction/copyForNetworkLog";
import { isSecretKey } from "./redaction/isSecretKey";
import { redactString } from "./redaction/redactString";

const mostEntries = 500;

/** How many values of one message are kept. Pushes come by the dozen a second, so less of each. */
const mostValues = { message: 5000, push: 200 };

/** What went over the network lately, newest last, for the developer pages. It never holds a secret. */
export class NetworkLog extends ChangeNotifier {
  entries: readonly NetworkLogEntry[] = [];

  addRequest({ rid, ...request }: LoggedRequest) {
    const copy = copyForNetworkLog(request, mostValues.message, isSecretInRequest) as LoggedRequest;
    this.add({ kind: "request", request: { rid: rid && redactName(rid), ...copy } });
  }

  addResponse({ rid, error = false, data }: LoggedAnswer) {
    const most = rid === "0" ? mostValues.push : mostValues.message;
    const copy = copyForNetworkLog(data, most);
    this.add({ kind: "response", answer: { rid: redactName(rid), error, data: copy } });
  }

  private add(entry: NetworkLogEntry) {
    this.entries = this.entries.slice(1 - mostEntries).concat(entry);
    this.notify();
  }
}

/** In an answer a plain "code" says what went wrong; in a request the player typed it in. */
const isSecretInRequest = (key: string) => key.toLowerCase() === "code" || isSecretKey(key);

/** The name of a command stays as it is, however long; an address may hold secrets. */
const redactName = (rid: string) => (rid.includes("/") ? redactString(rid) : rid);
