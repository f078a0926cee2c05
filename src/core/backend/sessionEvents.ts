import type { Disposer } from "@/core/state/Disposer";
import type { Backend } from "./Backend";

type Answers = Pick<Backend, "answers">;

/** Runs the action on each reconnect. Requests of the last session may be lost. */
export const onNewSession = ({ answers }: Answers, action: () => void): Disposer =>
  answers.addListener(({ rid }) => rid === "RECONNECT" && action());

/** Runs the action when a player logs in, but not when a stored login is restored. */
export const onTypedLogin = ({ answers }: Answers, action: () => void): Disposer =>
  answers.addListener(({ rid, error }) => rid === "LOGIN" && !error && action());
