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
 * How a question ended. `notSent`: the backend never got it, so it may be asked again. `lost`: it
 * left, and nobody knows what became of it; an answer under `rid` may still tell.
 */
export type RequestOutcome =
  | { readonly status: "answered" | "refused" | "notSent"; readonly answer: CustomCorvexAnswer }
  | { readonly status: "lost"; readonly rid: string };

export type OnOutcome = (outcome: RequestOutcome) => void;

/**
 * Whether the connection is to blame. Then a question that changes nothing is best asked again after
 * "RECONNECT". What a CAPTCHA has held back would only be held back again.
 */
export const shouldRetryOnReconnect = (outcome: RequestOutcome): boolean =>
  outcome.status === "lost" || (outcome.status === "notSent" && !outcome.answer.errorCode);

/** What left and is not answered after so long is lost. */
const timeout = 30_000;

/** A player may take two minutes to prove to be a person, and the proof itself takes its time. */
const longestWayOut = 180_000;

/** Asked at the last moment before a command goes out. "false" holds it back for good. */
export type BeforeSend = () => boolean;

/** What carries questions. */
export interface RequestTransport {
  readonly answers: AnswerStream;
  readonly requestIds: RequestIds;
  /** Sends a command in this session or never. What never leaves is answered so. */
  sendNow(command: Command, beforeSend: BeforeSend): void;
  /** Called right before a question leaves that brings photos. */
  expectPhotos?(rid: string): void;
}

/** Sends a command and hands on how it ended, once. The result stops waiting for that. */
export function sendRequest(
  transport: RequestTransport,
  command: Command,
  onOutcome: OnOutcome,
  size: AnswerSize = "usual",
): Disposer {
  let [hasLeft, isHeldBack, isOver] = [false, false, false];
  const dispose = () => {
    isOver = true;
    stopWaiting();
    stopListening();
  };
  const settle = (outcome: RequestOutcome) => {
    dispose();
    // Whoever hears so may ask again.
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
    if (answer.rid === rid) settle({ status: statusOf(answer), answer: unwrap(command, answer) });
  });
  let stopWaiting = after(longestWayOut, giveUp);
  transport.sendNow({ ...command, rid }, () => {
    hasLeft = true;
    stopWaiting();
    // What nobody waits for any more is carried out all the same: it may have been an order.
    const upload = uploadTime(lengthOf(command.params));
    if (!isOver) stopWaiting = after(timeout + upload + downloadTime(size), giveUp);
    if (size === "photos" && !isHeldBack) transport.expectPhotos?.(rid);
    return !isHeldBack;
  });
  return dispose;
}

/** What a "get" finds may lie in an envelope, as it does in the first answer of a subscription. */
function unwrap({ command, params }: Command, answer: CustomCorvexAnswer): CustomCorvexAnswer {
  const { data } = answer.data;
  const isQuery = command === "get" && params?.subscribe !== true;
  return isQuery && isJsonObject(data) ? { ...answer, data } : answer;
}

const statusOf = ({ isFromClient, error }: CustomCorvexAnswer) => {
  if (isFromClient) return "notSent";
  return error ? "refused" : "answered";
};
