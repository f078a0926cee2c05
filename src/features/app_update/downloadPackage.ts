import { isSecureAddress } from "@/core/links/isSecureAddress";
import type { UpdatePackage } from "@/core/platform/updatePackage";
import { after } from "@/core/time/timers";

/** In ms. A server that sends nothing for so long has stopped. */
const stallTimeout = 30_000;

const maxRedirects = 5;

interface Download {
  readonly address: string;
  readonly target: UpdatePackage;
  /** Called with the downloaded share, from 0 to 1, if the server has sent the package's size. */
  readonly onProgress: (progress: number) => void;
  readonly signal: AbortSignal;
}

/**
 * Downloads the whole package, only over encrypted connections. If it fails, nothing is left on the
 * phone.
 */
export async function downloadPackage({ address, target, onProgress, signal }: Download) {
  const request = new AbortController();
  const cancel = () => request.abort();
  signal.addEventListener("abort", cancel);
  try {
    const answer = await follow(address, request.signal);
    const total = Number(answer.headers.get("content-length"));
    await save(answer, target, request.signal, (received) => {
      if (total > 0) onProgress(Math.min(1, received / total));
    });
    if (!(await target.isThisApp())) throw new Error("It's another app, or cut short.");
    if (signal.aborted) throw signal.reason;
  } catch (error) {
    target.delete();
    throw error;
  } finally {
    signal.removeEventListener("abort", cancel);
    cancel();
  }
}

/**
 * Follows redirects by hand: the phone itself would also follow them to addresses without encryption.
 */
async function follow(start: string, signal: AbortSignal): Promise<Response> {
  let address = start;
  for (let step = 0; step <= maxRedirects; step += 1) {
    if (!isSecureAddress(address)) throw new Error("Anybody could change what comes from there.");
    const answer = await inTime(fetch(address, { redirect: "manual", signal }), signal);
    if (answer.status === 200) return answer;
    const next = answer.status >= 300 && answer.status < 400 && answer.headers.get("location");
    if (!next) throw new Error(`The server answered ${answer.status}.`);
    address = new URL(next, address).href;
  }
  throw new Error("It leads round and round.");
}

async function save(
  answer: Response,
  target: UpdatePackage,
  signal: AbortSignal,
  onReceived: (size: number) => void,
) {
  const file = target.begin();
  let size = 0;
  try {
    const reader = answer.body?.getReader();
    while (reader) {
      const { done, value } = await inTime(reader.read(), signal);
      if (done) break;
      file.append(value);
      size += value.length;
      onReceived(size);
    }
  } finally {
    file.end();
  }
}

/** Rejects after a timeout, or when the request is aborted. */
function inTime<Value>(answer: Promise<Value>, signal: AbortSignal): Promise<Value> {
  return new Promise((resolve, reject) => {
    const stopWaiting = after(stallTimeout, () => reject(new Error("The server fell silent.")));
    const cancel = () => reject(signal.reason);
    signal.addEventListener("abort", cancel);
    if (signal.aborted) cancel();
    answer.then(resolve, reject).finally(() => {
      stopWaiting();
      signal.removeEventListener("abort", cancel);
    });
  });
}
