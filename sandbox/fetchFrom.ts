import { handleWithFaults } from "./handleWithFaults";
import { notFound } from "./Routes";
import type { World } from "./World";

/**
 * A `fetch` that reaches the world within the same process: `vi.stubGlobal("fetch", fetchFrom(world))`.
 */
export const fetchFrom =
  ({ faults, routes }: World) =>
  async (address: string, { method = "GET", body, signal }: RequestInit = {}) => {
    const { host, pathname, search } = new URL(address);
    const url = pathname + search;
    if (signal?.aborted) throw signal.reason;
    const broken = new Promise<never>((_resolve, reject) => {
      signal?.addEventListener("abort", () => reject(signal.reason));
    });
    const reply = await Promise.race([
      broken,
      handleWithFaults(faults, url, String(body ?? ""), (text) => {
        return routes.reply({ method, url, host }, text) ?? notFound;
      }),
    ]);
    const response = new Response(reply.body as string, reply);
    return Object.defineProperty(response, "url", { value: address });
  };
