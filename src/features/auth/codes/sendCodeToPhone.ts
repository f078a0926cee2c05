import type { Backend } from "@/core/backend/Backend";
import { showFailure } from "@/core/feedback/showRefusal";
import type { Disposer } from "@/core/state/Disposer";
import { buildSendCodeWithUsernameRequest } from "../sessionRequests";

/** Has a code sent to the phone that belongs to an account. The player hears when that fails. */
export const sendCodeToPhone = (backend: Backend, username: string): Disposer =>
  backend.request(buildSendCodeWithUsernameRequest(username), showFailure);
