import { createServer } from "node:net";

/** Returns the port from an environment variable or the default. Throws if it's in use. */
export async function readFreePort(setting: string, usual: number): Promise<number> {
  const port = Number(process.env[setting] || usual);
  if (!Number.isInteger(port) || port < 1 || port > 65535) {
    throw new Error(`${setting}=${process.env[setting]} is not a port.`);
  }
  // Also checks 127.0.0.1 alone: on some systems, a server that only listens there leaves the port free
  // for all other addresses.
  if ((await isFree(port)) && (await isFree(port, "127.0.0.1"))) return port;
  throw new Error(`Port ${port} is busy. Take another one: ${setting}=${port + 1} npm start`);
}

function isFree(port: number, address?: string): Promise<boolean> {
  return new Promise((resolve, reject) => {
    const server = createServer();
    server.once("error", (error: NodeJS.ErrnoException) => {
      if (error.code === "EADDRINUSE") resolve(false);
      else reject(error);
    });
    server.listen(port, address, () => server.close(() => resolve(true)));
  });
}
