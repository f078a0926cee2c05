import type { Disposer } from "@/core/state/Disposer";
import type { PushListener } from "./PushListener";

// Without an account, nobody sends messages.

const end = () => undefined;

export const watchPushToken = (_listener: (token: string) => void): Disposer => end;

export const watchDeviceToken = watchPushToken;

export const watchPushMessages = (_listener: PushListener): Disposer => end;
