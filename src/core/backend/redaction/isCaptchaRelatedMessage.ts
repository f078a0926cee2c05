import type { JsonObject } from "../protocol";

const codes = new Set(["27", "29", "31", "32", "33", "34"]);

/** Whether a message of the backend is worth a line in the diagnosis of CAPTCHA checks. */
export const isCaptchaRelatedMessage = ({ rid, code }: JsonObject) =>
  String(rid ?? "").includes("CAPTCHA") || codes.has(String(code));
