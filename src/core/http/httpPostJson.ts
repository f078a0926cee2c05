import { appHttpClient } from "./appHttpClient";
import type { HttpClient } from "./HttpClient";

/** Posts JSON with the app's client and leaves no trace in the network log. */
export const httpPostJson: HttpClient["postJson"] = (url, body, options) =>
  appHttpClient().postJson(url, body, options);

/** Posts JSON with the app's client. The network log shows the address and the answer. */
export const httpPostJsonLogged: HttpClient["postJsonLogged"] = (url, body, options) =>
  appHttpClient().postJsonLogged(url, body, options);
