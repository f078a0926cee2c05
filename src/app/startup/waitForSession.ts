import type { CorvexSocket } from "@/core/backend/CorvexSocket";

/** Settles at once where there is one. */
export function waitForSession(socket: CorvexSocket): Promise<true> {
  return new Promise((resolve) => {
    const check = () => {
      if (!socket.session) return;
      stopListening();
      resolve(true);
    };
    const stopListening = socket.addListener(check);
    check();
  });
}
