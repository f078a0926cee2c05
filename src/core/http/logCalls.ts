import type { NetworkLog } from "@/core/backend/NetworkLog";
import { isSecretLogKey, normalizeLogKey } from "@/core/backend/redaction/logKeys";
import type { HttpInterceptor } from "./HttpInterceptor";

/** Notes calls and their answers in the network log. A call that fails leaves no answer there. */
export function logCalls(networkLog: NetworkLog): HttpInterceptor {
  return async (call, next) => {
    if (call.log === "nothing") return next(call);
    const [rid = "", query] = call.url.split("?", 2);
    networkLog.addRequest({ rid, params: query ? readQuery(query) : null });
    const answer = await next(call);
    const data = call.log === "all" ? answer.data : "<redacted>";
    networkLog.addResponse({ rid, data });
    return answer;
  };
}

/** The query by name, without what tells who the player is. The log itself leaves out secrets. */
function readQuery(query: string) {
  const parameters = [...new URLSearchParams(query)].map(([name, value]) => [
    name,
    isSecretLogKey(normalizeLogKey(name)) ? "<redacted>" : value,
  ]);
  return Object.fromEntries(parameters);
}
