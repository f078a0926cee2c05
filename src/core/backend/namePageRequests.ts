import type { Command } from "./protocol";

let lastPage = 0;

/** Several pages may ask for the same: a number in its requests' names tells each its own answers. */
export function namePageRequests(): (request: Command) => Command {
  const page = ++lastPage;
  return (request) => ({ ...request, rid: `${request.rid}_${page}` });
}
