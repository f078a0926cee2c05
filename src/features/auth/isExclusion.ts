import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";

const clientExcluded = "2008";

/** Whether a login is refused since the player has shut themselves out. */
export const isExclusion = ({ error, errorCode }: CustomCorvexAnswer): boolean =>
  error && errorCode === clientExcluded;
