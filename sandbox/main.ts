/*
 * Starts the sandbox server with the port, folder and seed given on the command line.
 */
import { parseArgs } from "node:util";
import { serveSandbox } from "./serve";

const { values } = parseArgs({
  options: {
    port: { type: "string", default: "4100" },
    folder: { type: "string" },
    seed: { type: "string", default: "1" },
  },
});

serveSandbox({
  port: Number(values.port),
  folder: values.folder,
  seed: Number(values.seed),
}).then(
  ({ port }) => console.log(`The sandbox listens on http://localhost:${port}`),
  (error: Error) => {
    console.error(error.message);
    // Setting the code, rather than calling process.exit, lets pending output finish.
    process.exitCode = 1;
  },
);
