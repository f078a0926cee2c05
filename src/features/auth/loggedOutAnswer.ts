import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";

/** Tells everyone that the player is logged out where the backend itself doesn't say so. */
export const loggedOutAnswer: CustomCorvexAnswer = {
  rid: "LOGOUT",
  data: {},
  error: false,
  errorText: "",
  errorCode: "",
  errorAnalytics: "",
};
