/*
 * Shows a toast at the bottom of the screen about the state of a super bet. The kind selects the
 * toast's type and two translation keys; the text is translated with the bet's id, which is
 * appended if the result lacks it.
 */
import { showToast, type ToastType } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";

/** The state of a super bet: under review by the bookmaker, or decided. */
export type SuperDudNotificationType = "underVerification" | "accepted" | "rejected";

interface Notice {
  readonly type: ToastType;
  readonly title: string;
  readonly text: string;
}

/**
 * As a `Record` over the kinds, this fails to compile when a kind is added without its notice.
 */
const notices: Readonly<Record<SuperDudNotificationType, Notice>> = {
  underVerification: {
    type: "informing",
    title: "COUPON.SUPER_DUD.IN_PROCESS.TITLE",
    text: "COUPON.SUPER_DUD.IN_PROCESS.SUBTITLE",
  },
  accepted: {
    type: "success",
    title: "COUPON.SUPER_DUD.TOAST.ACCEPTED_TITLE",
    text: "COUPON.SUPER_DUD.TOAST.ACCEPTED",
  },
  rejected: {
    type: "warning",
    title: "COUPON.SUPER_DUD.TOAST.REJECTED_TITLE",
    text: "COUPON.SUPER_DUD.TOAST.REJECTED",
  },
};

export function showSuperDudNotice(kind: SuperDudNotificationType, betId = "") {
  const { type, title, text } = notices[kind];
  const message = withBetId(translate(text, { id: betId }), betId);
  showToast(message, { type, title: translate(title), position: "bottom" });
}

/** Partners can change these texts, and may omit the bet's id: then it's appended. */
function withBetId(text: string, betId: string): string {
  if (text.includes(betId)) return text;
  // A text without closing punctuation gets a full stop first: "Accepted" becomes "Accepted. ",
  // but "Accepted!" just "Accepted! ", before caption and id follow.
  const separator = /[.!?]$/.test(text) ? " " : ". ";
  return `${text}${separator}${translate("COUPON.MY_BETS_FILTER.DUD_ID.TITLE")} ${betId}`;
}
