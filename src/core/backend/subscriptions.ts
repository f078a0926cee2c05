import { isJsonObject } from "../parsing/isJsonObject";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import type { Command } from "./protocol";

/** The backend doesn't answer it. */
export const buildUnsubscribeRequest = (subid: string): Command => ({
  command: "unsubscribe",
  params: { subid },
});

/** Whether an answer is a push for this subscription. */
export const isSubscriptionUpdate = (
  subid: string | undefined,
  { data }: Pick<CustomCorvexAnswer, "data">,
): subid is string => Boolean(subid) && isJsonObject(data) && Object.hasOwn(data, subid as string);
