import type { Backend } from "@/core/backend/Backend";
import { showFailure } from "@/core/feedback/showRefusal";
import type { Disposer } from "@/core/state/Disposer";
import { buildSendCodeWithUsernameRequest } from "../sessionRequests";

/** Sends a code to the phone that belongs to an account. Shows an error if that fails. */
export const sendCodeToPhone = (backend: Backend, username: string): Disposer =>
  backend.request(buildSendCodeWithUsernameRequest(username), showFailure);
