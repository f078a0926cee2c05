import { translate } from "@/core/localization/translate";
import { currentUserId } from "@/core/session/currentUserId";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import { isJsonObject } from "../parsing/isJsonObject";
import type { AnswerStream } from "./AnswerStream";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import type { Command } from "./protocol";
import type { RequestIds } from "./RequestIds";
import { notSentAnswer } from "./syntheticAnswers";
import { type AnswerSize, downloadTime, lengthOf, uploadTime } from "./uploadTime";

/**
 * How a request ended. `notSent`: the backend never got it, so it can be sent again. `lost`: it was
 * sent, but nobody knows whether it was carried out; an answer with this `rid` may still come.
 */
export type RequestOutcome =
  | { readonly status: "answered" | "refused" | "notSent"; readonly answer: CustomCorvexAnswer }
  | { readonly status: "lost"; readonly rid: string };

export type OnOutcome = (outcome: RequestOutcome) => void;

/**
 * Whether the connection is to blame. Requests without side effects should then be repeated after
 * "RECONNECT". Not if the CAPTCHA gate has blocked one, as it would again.
 */
export const shouldRetryOnReconnect = (outcome: RequestOutcome): boolean =>
  outcome.status === "lost" || (outcome.status === "notSent" && !outcome.answer.errorCode);

/** In ms, from sending a request until its answer counts as lost. */
const timeout = 30_000;

/**
 * Timeout in ms until a request is sent. A player may take two minutes to solve a CAPTCHA, and checking
 * it takes a while, too.
 */
const longestWayOut = 180_000;

/** The backend's code for an expired login, and for a wrong password. */
const loginRefused = "1002";

/** Holds no password: if it's refused, too, the player's login has expired. */
const loginCheck: Command = { command: "get_client_info", params: {}, rid: "LOGIN_CHECK" };

/** In ms, until a refusal is told without the check's answer: who mistyped can then try again. */
const longestCheck = 2000;

const holdsPassword = ({ params }: Command) => JSON.stringify(params)?.includes('"password":');

const loginExpired = () => ({
  errorText: translate("CORVEX_ERRORS.INVALID_TOKEN"),
  errorAnalytics: "invalid_token",
});

/** Called right before a command is sent. Returning false drops it for good. */
export type BeforeSend = () => boolean;

/** What `sendRequest` needs of the connection. */
export interface RequestTransport {
  readonly answers: AnswerStream;
  readonly requestIds: RequestIds;
  /** Sends a command in this session or never. If it can't be sent, the client answers it. */
  sendNow(command: Command, beforeSend: BeforeSend): void;
  /** Called right before sending a request that downloads photos. */
  expectPhotos?(rid: string): void;
}

/**
 * Sends a command and calls `onOutcome` once. Returns a disposer that ignores the outcome; the command
 * is sent all the same.
 */
export function sendRequest(
  transport: RequestTransport,
  command: Command,
  onOutcome: OnOutcome,
  size: AnswerSize = "usual",
): Disposer {
  let [hasLeft, isHeldBack, isOver] = [false, false, false];
  // A refused login says nothing about the one before.
  const hasLogin = currentUserId() !== "" && command.command !== "login";
  const dispose = () => {
    isOver = true;
    stopWaiting();
    stopListening();
  };
  const settle = (outcome: RequestOutcome) => {
    dispose();
    // The caller may now send it again, so this one must not be sent later.
    isHeldBack = outcome.status === "notSent";
    onOutcome(outcome);
  };
  const giveUp = () => {
    if (isOver) return;
    if (hasLeft) settle({ status: "lost", rid });
    else settle({ status: "notSent", answer: notSentAnswer(rid) });
  };
  const rid = transport.requestIds.take(command.rid ?? command.command.toUpperCase(), giveUp);
  const stopListening = transport.answers.addFirstListener((answer) => {
    if (answer.rid !== rid) return;
    const tell = (told: CustomCorvexAnswer) =>
      settle({ status: statusOf(told), answer: unwrap(command, told) });
    if (!hasLogin || answer.errorCode !== loginRefused) return tell(answer);
    const expired = { ...answer, ...loginExpired() };
    if (!holdsPassword(command)) return tell(expired);
    dispose();
    const stopChecking = sendRequest(transport, loginCheck, (check) => {
      const isRefused = check.status === "refused" && check.answer.errorCode === loginRefused;
      tell(isRefused ? expired : answer);
    });
    const stopTimer = after(longestCheck, () => tell(answer));
    stopWaiting = () => {
      stopChecking();
      stopTimer();
    };
  });
  let stopWaiting = after(longestWayOut, giveUp);
  transport.sendNow({ ...command, rid }, () => {
    hasLeft = true;
    stopWaiting();
    // Once disposed, no answer is awaited. The command is still sent, since it may be an order.
    const upload = uploadTime(lengthOf(command.params));
    if (!isOver) stopWaiting = after(timeout + upload + downloadTime(size), giveUp);
    if (size === "photos" && !isHeldBack) transport.expectPhotos?.(rid);
    return !isHeldBack;
  });
  return dispose;
}

/** The data of a "get" may be wrapped in `data`, as in the first answer of a subscription. */
function unwrap({ command, params }: Command, answer: CustomCorvexAnswer): CustomCorvexAnswer {
  const { data } = answer.data;
  const isQuery = command === "get" && params?.subscribe !== true;
  return isQuery && isJsonObject(data) ? { ...answer, data } : answer;
}

const statusOf = ({ isFromClient, error }: CustomCorvexAnswer) => {
  if (isFromClient) return "notSent";
  return error ? "refused" : "answered";
};
