import { existsSync } from "node:fs";
import { outsideServices } from "./app/outsideServices";
import { readFreePort } from "./app/ports";
import { runSandbox } from "./app/runSandbox";
import { startAppServer } from "./app/startAppServer";
import { exitOnSignals } from "./processes";

async function start() {
  exitOnSignals(0);
  // Expo reads this file, too, but only after we've set the backend's address, which takes precedence.
  // So it's read here first.
  if (existsSync(".env.local")) process.loadEnvFile(".env.local");
  const port = await readFreePort("PORT", 8081);
  const sandboxPort = await readFreePort("SANDBOX_PORT", 4100);
  const sandbox = runSandbox(sandboxPort);
  const { env } = process;
  // To open the app on a phone, set this variable to the machine's address in the local network: on the
  // phone, "localhost" is the phone itself.
  const backend = env.EXPO_PUBLIC_CONFIG_SERVICE_URL || `http://localhost:${sandboxPort}`;
  const server = await startAppServer(port, {
    EXPO_PUBLIC_HOT_RELOAD: "true",
    // Puts the whole app into one bundle: with several, some would hot-reload before another reloads the
    // whole app.
    EXPO_NO_METRO_LAZY: "1",
    EXPO_PUBLIC_ENVIRONMENT: env.EXPO_PUBLIC_ENVIRONMENT || "dev",
    ...outsideServices((setting) => env[setting] || backend),
  });
  console.log(`Rivolo runs at http://localhost:${port} (Ctrl-C ends it)`);
  await Promise.race([server.end, sandbox]);
}

start().catch((error) => {
  console.error(error.message);
  process.exit(1);
});
