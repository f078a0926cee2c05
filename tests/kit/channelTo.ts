import type { OpenChannel } from "@/core/backend/CorvexSocketChannel";
import type { World } from "../../sandbox/World";

/** Connects the app to a world in the same process, so that both run on the fake clock. */
export const channelTo =
  (world: World): OpenChannel =>
  (_url, listener) => {
    const connection = world.connect();
    connection.onMessage = (text) => listener.onMessage(text);
    connection.onClose = () => listener.onClosed();
    return connection;
  };
