import { HttpClient } from "./HttpClient";

let client = new HttpClient();

/** The client behind `httpGetJson` and its like. */
export const appHttpClient = () => client;

/** Start-up says which one it is; without an argument, one that logs nothing. */
export function setAppHttpClient(next = new HttpClient()) {
  client = next;
}
