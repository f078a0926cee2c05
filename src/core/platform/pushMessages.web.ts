import type { End } from "@/core/state/End";
import type { PushListener } from "./PushListener";

// Without an account, nobody sends messages.

const end = () => undefined;

export const watchPushToken = (_listener: (token: string) => void): End => end;

export const watchDeviceToken = watchPushToken;

export const watchPushMessages = (_listener: PushListener): End => end;
