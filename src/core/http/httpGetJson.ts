import { appHttpClient } from "./appHttpClient";
import type { HttpClient } from "./HttpClient";

/** Asks with the app's client. Whatever isn't answered with a 2xx fails with an `HttpError`. */
export const httpGetJson: HttpClient["getJson"] = (url, options) =>
  appHttpClient().getJson(url, options);
