/*
 * Runs calls through an `HttpClient` whose first interceptor is `logCalls` and whose second one
 * ends the call itself, so nothing reaches a network. The tests then compare the entries of a real
 * `NetworkLog` with what may be seen there.
 */
import { expect, test } from "vitest";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { HttpClient } from "./HttpClient";
import type { HttpInterceptor } from "./HttpInterceptor";
import { logCalls } from "./logCalls";

const url = "https://host/path";
/**
 * Never calls the next interceptor, which makes it the end of the chain.
 */
const answering: HttpInterceptor = async () => ({
  status: 200,
  data: { page: 2, street: "High" },
  url,
});

test("the log shows requests and answers, but no secret and nothing of the player", async () => {
  const log = new NetworkLog();
  const http = new HttpClient([logCalls(log), answering]);
  // `cpf` is passed as an option but shows up among the logged params, because `logCalls` reads
  // them from the call's finished URL.
  await http.getJson(`${url}?page=1&access_token=abc`, { query: { cpf: "123" } });
  await http.getJson(url, { isRedacted: true, headers: { "X-Api-Key": "abc" } });
  await http.postJsonLogged(url, { input: "12 High Street" });
  await http.postJson(url, {});
  await http.getJson(`${url}/where-annabel-lives`, { isUnlogged: true });
  const request = (params: unknown) => ({ kind: "request", request: { rid: url, params } });
  const response = (data: unknown) => ({
    kind: "response",
    answer: { rid: url, error: false, data },
  });
  // Five calls leave six entries: the first three write a request and an answer each, while
  // `postJson` and the call with `isUnlogged` write none.
  expect(log.entries).toEqual([
    request({ page: "1", access_token: "<redacted>", cpf: "<redacted>" }),
    response({ page: 2, street: "<redacted-string length=4>" }),
    request(null),
    response(null),
    request(null),
    response({ page: 2, street: "<redacted-string length=4>" }),
  ]);
});

test("a failed request has no answer in the log", async () => {
  const log = new NetworkLog();
  const failing: HttpInterceptor = () => Promise.reject(new Error("offline"));
  await expect(new HttpClient([logCalls(log), failing]).getJson(url)).rejects.toThrow("offline");
  // The one entry is the request, written before the call was passed on.
  expect(log.entries).toHaveLength(1);
});
