import { after, pause } from "@/core/time/timers";
import { HttpError } from "./HttpError";
import type { HttpAnswer, HttpCall } from "./HttpInterceptor";

/** How long an answer may take, its body included, in milliseconds. */
const timeout = 30_000;

/** Sends a call. It fails with an `HttpError`, or with an AbortError when it was cancelled. */
export async function sendCall(call: HttpCall): Promise<HttpAnswer> {
  const request = new AbortController();
  const end = () => request.abort();
  const stopWaiting = after(timeout, end);
  call.signal?.addEventListener("abort", end);
  if (call.signal?.aborted) end();
  try {
    return await fetchAnswer(call, request.signal);
  } catch (error) {
    // React Native reports an aborted request as a network error.
    if (call.signal?.aborted) throw new DOMException("The request was cancelled.", "AbortError");
    throw error;
  } finally {
    stopWaiting();
    call.signal?.removeEventListener("abort", end);
  }
}

async function fetchAnswer(call: HttpCall, signal: AbortSignal): Promise<HttpAnswer> {
  const { method, url, headers, body } = call;
  let response: Response;
  let text: string;
  // Lets the app handle touches first: sending takes a while on phones, and a page sends many requests.
  await pause(0);
  try {
    response = await fetch(url, { method, headers, body, signal });
    text = await response.text();
  } catch {
    // The platform's own message may contain the URL, and with it a secret.
    throw new HttpError(
      signal.aborted ? "The server took too long." : "The server wasn't reached.",
    );
  }
  const data = decode(text);
  const { ok, status } = response;
  if (!ok) throw new HttpError(`The server answered ${status}.`, status, data);
  return { status, data, url: response.url };
}

function decode(text: string): unknown {
  if (text === "") return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
