import { existsSync } from "node:fs";
import { serveSandbox } from "../sandbox/serve";
import { outsideServices } from "./app/outsideServices";
import { readFreePort } from "./app/ports";
import { startAppServer } from "./app/startAppServer";
import { exitOnSignals } from "./processes";

async function start() {
  exitOnSignals(0);
  // Expo reads this file, too, but would find our address already set.
  if (existsSync(".env.local")) process.loadEnvFile(".env.local");
  const port = await readFreePort("PORT", 8081);
  const sandbox = await serveSandbox({ port: await readFreePort("SANDBOX_PORT", 4100) });
  const { env } = process;
  // A phone needs this machine's address in the network instead.
  const backend = env.EXPO_PUBLIC_CONFIG_SERVICE_URL || `http://localhost:${sandbox.port}`;
  const server = await startAppServer(port, {
    EXPO_PUBLIC_ENVIRONMENT: env.EXPO_PUBLIC_ENVIRONMENT || "dev",
    ...outsideServices((setting) => env[setting] || backend),
  });
  console.log(`Rivolo runs at http://localhost:${port} (Ctrl-C ends it)`);
  await server.end;
}

start().catch((error) => {
  console.error(error.message);
  process.exit(1);
});
