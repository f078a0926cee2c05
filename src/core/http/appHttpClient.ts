import { HttpClient } from "./HttpClient";

let client = new HttpClient();

/** The client that `httpGetJson` and `httpPostJson` send with. */
export const appHttpClient = () => client;

/** Called by start-up. Without an argument, sets a client that logs nothing. */
export function setAppHttpClient(next = new HttpClient()) {
  client = next;
}
