/*
 * Offers the same watchers as on phones, but ignores the listeners and returns a disposer that
 * does nothing.
 */
import type { Disposer } from "@/core/state/Disposer";
import type { PushListener } from "./PushListener";

// The browser preview gets no push messages.

const end = () => undefined;

export const watchPushToken = (_listener: (token: string) => void): Disposer => end;

export const watchDeviceToken = watchPushToken;

export const watchPushMessages = (_listener: PushListener): Disposer => end;
