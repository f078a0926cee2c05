import type { Disposer } from "@/core/state/Disposer";
import type { Backend } from "./Backend";

type Answers = Pick<Backend, "answers">;

/** Runs the action whenever the connection is back, with a new session: what was asked before may be lost. */
export const onNewSession = ({ answers }: Answers, action: () => void): Disposer =>
  answers.addListener(({ rid }) => rid === "RECONNECT" && action());

/** Runs the action when somebody has logged in by themselves: who is only remembered isn't meant. */
export const onTypedLogin = ({ answers }: Answers, action: () => void): Disposer =>
  answers.addListener(({ rid, error }) => rid === "LOGIN" && !error && action());
