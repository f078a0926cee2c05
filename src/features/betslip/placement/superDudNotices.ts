import { showToast, type ToastType } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";

/** What the bookmaker makes of a super bet. */
export type SuperDudNotificationType = "underVerification" | "accepted" | "rejected";

interface Notice {
  readonly type: ToastType;
  readonly title: string;
  readonly text: string;
}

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

/** Partners write these texts, too, and may leave out which bet it is. */
function withBetId(text: string, betId: string): string {
  if (text.includes(betId)) return text;
  const separator = /[.!?]$/.test(text) ? " " : ". ";
  return `${text}${separator}${translate("COUPON.MY_BETS_FILTER.DUD_ID.TITLE")} ${betId}`;
}
