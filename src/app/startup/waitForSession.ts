/*
 * Turns the socket's session into a promise that a listener settles.
 */
import type { CorvexSocket } from "@/core/backend/CorvexSocket";

/** Resolves at once if there's a session. */
export function waitForSession(socket: CorvexSocket): Promise<true> {
  return new Promise((resolve) => {
    const check = () => {
      if (!socket.session) return;
      stopListening();
      resolve(true);
    };
    const stopListening = socket.addListener(check);
    // Comes after the subscription, since `check` needs `stopListening` once there's a session.
    check();
  });
}
