import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";

const clientExcluded = "2008";

/** Whether a login is refused because the player has excluded themselves. */
export const isExclusion = ({ error, errorCode }: CustomCorvexAnswer): boolean =>
  error && errorCode === clientExcluded;
