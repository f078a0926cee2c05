import type { NetworkLog } from "@/core/backend/NetworkLog";
import type { HttpInterceptor } from "./HttpInterceptor";

/** Writes requests and their answers to the network log. A failed request gets no answer there. */
export function logCalls(networkLog: NetworkLog): HttpInterceptor {
  return async (call, next) => {
    if (call.log === "nothing") return next(call);
    const [rid = "", query] = call.url.split("?", 2);
    const params = query ? Object.fromEntries(new URLSearchParams(query)) : null;
    networkLog.addRequest({ rid, params });
    const answer = await next(call);
    networkLog.addResponse({ rid, data: call.log === "all" ? answer.data : null });
    return answer;
  };
}
