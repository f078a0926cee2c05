/*
 * Replaces push messaging with fixed tokens and listeners that are only recorded. No event arrives
 * by itself: a test delivers one by taking a listener from the mock's calls and calling it.
 */
import { jest } from "@jest/globals";
import type { RemoteMessage } from "@react-native-firebase/messaging";

type Listen<Event> = (messaging: string, listener: (event: Event) => void) => () => void;

const listen = <Event>() => jest.fn<Listen<Event>>(() => () => undefined);

export const getMessaging = () => "messaging";
export const getToken = jest.fn(async () => "push-token");
export const getAPNSToken = jest.fn(async () => "a991e7");
export const onTokenRefresh = listen<string>();
export const onMessage = listen<RemoteMessage>();
export const onNotificationOpenedApp = listen<RemoteMessage>();
export const getInitialNotification = jest.fn(async (): Promise<RemoteMessage | null> => null);
export const setBackgroundMessageHandler = jest.fn();
