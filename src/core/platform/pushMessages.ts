import type { Messaging, RemoteMessage } from "@react-native-firebase/messaging";
import { log } from "@/core/diagnostics/log";
import type { Disposer } from "@/core/state/Disposer";
import { loadWhenIdle } from "./loadWhenIdle";
import type { PushListener } from "./PushListener";
import { runningPlatform } from "./runningPlatform";

const firebase = loadWhenIdle(async () => {
  const library = await import("@react-native-firebase/messaging");
  // Does nothing: the system shows background messages itself. Without a handler, the library warns.
  library.setBackgroundMessageHandler(library.getMessaging(), async () => undefined);
  return library;
});

type Library = Awaited<ReturnType<typeof firebase>>;

type Start = (library: Library, messaging: Messaging, isOver: () => boolean) => readonly Disposer[];

/** Subscribes once the library has loaded, unless disposed before. */
function listen(start: Start): Disposer {
  let isOver = false;
  let disposers: readonly Disposer[] = [];
  firebase()
    .then((library) => {
      if (!isOver) disposers = start(library, library.getMessaging(), () => isOver);
    })
    .catch((error) => log("push messages", `Not heard: ${error}`));
  return () => {
    isOver = true;
    for (const dispose of disposers) dispose();
  };
}

/**
 * Calls the listener with the phone's push token, and with each new one. Never called in builds without
 * a Firebase account.
 */
export function watchPushToken(listener: (token: string) => void): Disposer {
  let known = "";
  return listen(({ getToken, onTokenRefresh }, messaging, isOver) => {
    const tell = (token: string) => {
      if (isOver() || !token || token === known) return;
      known = token;
      listener(token);
    };
    getToken(messaging).then(tell, (error) => log("push messages", `No token yet: ${error}`));
    return [onTokenRefresh(messaging, tell)];
  });
}

/** Like `watchPushToken`, but on iPhones gives Apple's own token (APNs) instead of Firebase's. */
export function watchDeviceToken(listener: (token: string) => void): Disposer {
  if (runningPlatform !== "ios") return watchPushToken(listener);
  return watchPushToken(() => {
    firebase()
      .then(({ getAPNSToken, getMessaging }) => getAPNSToken(getMessaging()))
      .then((token) => token && listener(token))
      .catch((error) => log("push messages", `No token of Apple's: ${error}`));
  });
}

/**
 * Ids of messages handled so far: the library reports a tapped one up to twice, and again to each new
 * listener.
 */
const opened = new Set<string>();

/** Reports each message once, also the one that started the app. */
export function watchPushMessages({ onArrived, onOpened }: PushListener): Disposer {
  const open = (message: RemoteMessage | null) => {
    if (!message || opened.has(message.messageId ?? "")) return;
    if (message.messageId) opened.add(message.messageId);
    onOpened(read(message));
  };
  return listen(({ getInitialNotification, onMessage, onNotificationOpenedApp }, messaging) => {
    getInitialNotification(messaging).then(open, (error) => log("push messages", `${error}`));
    return [
      onMessage(messaging, (message) => onArrived(read(message))),
      onNotificationOpenedApp(messaging, open),
    ];
  });
}

function read({ notification, data = {} }: RemoteMessage) {
  const texts = Object.entries(data).filter(([, value]) => typeof value === "string");
  return {
    title: notification?.title ?? "",
    body: notification?.body ?? "",
    data: Object.fromEntries(texts) as Record<string, string>,
  };
}
