/*
 * Registers the session and the connectivity watcher, which gets one function to renew all
 * connections.
 */
import { AuxiliarySocket } from "@/core/backend/AuxiliarySocket";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { watchConnectivity } from "@/core/platform/connectivity";
import { Preferences } from "@/core/platform/Preferences";
import * as secureStore from "@/core/platform/secureStore";
import { ConnectivityWatcher } from "@/features/auth/ConnectivityWatcher";
import { UserSessionController } from "@/features/auth/UserSessionController";
import type { ServiceLocator } from "../ServiceLocator";
import { feedNames } from "./registerBackend";

/** Who the player is, and whether the phone has a connection. */
export function registerPlayer(services: ServiceLocator) {
  const socket = services.get(CorvexSocket);
  services.registerLazy(
    UserSessionController,
    () => new UserSessionController(socket, services.get(Preferences), secureStore),
  );
  // Starts with the main socket's session and then goes through the feeds. Their sockets are
  // looked up on each call, so they needn't be registered yet when this function is made.
  const reconnect = () => {
    socket.resetSession();
    for (const name of feedNames) services.get(AuxiliarySocket, name).reconnect();
  };
  services.registerLazy(
    ConnectivityWatcher,
    () => new ConnectivityWatcher(watchConnectivity, reconnect),
  );
}
