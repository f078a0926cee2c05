import { appHttpClient } from "./appHttpClient";
import type { HttpClient } from "./HttpClient";

/** Sends a GET request with the app's client. Any status but 2xx fails with an `HttpError`. */
export const httpGetJson: HttpClient["getJson"] = (url, options) =>
  appHttpClient().getJson(url, options);
