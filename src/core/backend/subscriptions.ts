import { isJsonObject } from "../parsing/isJsonObject";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import type { Command } from "./protocol";

/** Ends a subscription. No answer comes back. */
export const buildUnsubscribeRequest = (subid: string): Command => ({
  command: "unsubscribe",
  params: { subid },
});

/** Whether an answer is a push that brings news of this subscription. */
export const isSubscriptionUpdate = (
  subid: string | undefined,
  { data }: Pick<CustomCorvexAnswer, "data">,
): subid is string => Boolean(subid) && isJsonObject(data) && Object.hasOwn(data, subid as string);
