/*
 * Runs the side effects of opening the deposit page: it tracks the visit, requests the limits and,
 * if the profile says that terms are pending, asks for consent. The page stays open only if the
 * player agrees and the backend accepts that.
 */
import { useEffect } from "react";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { askToAcceptTerms } from "@/features/auth/askToAcceptTerms";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { LimitsPopupController } from "@/features/responsible_gaming/reminders/LimitsPopupController";
import { usePageFrame } from "@/page_frame/PageFrame";
import { trackFirstDepositStart, trackMethodListOpen } from "../../payments/walletEvents";
import { DepositController } from "../DepositController";

/**
 * Checks, when the page for deposits opens, how much of the player's own limits is used. On some sites,
 * also asks them to accept the terms before their first deposit.
 */
export function useDepositStart() {
  const { close } = usePageFrame();
  const deposit = useController(DepositController);
  const limits = useController(LimitsPopupController);
  // The strict comparison keeps a count that is still unknown from passing for a first deposit.
  const isFirst = useController(
    UserSessionController,
    ({ profile }) => profile.personal.depositCount === 0,
  );
  const needsTerms = useController(
    UserSessionController,
    ({ profile }) => profile.verification.isFirstDepositTermsPending,
  );
  useEffect(() => trackMethodListOpen("deposit"), []);
  useEffect(() => {
    limits.requestNetDepositCheck();
    limits.requestDepositLimit();
  }, [limits]);
  // Tracks the start when `isFirst` turns true, which may be after the page has opened if the
  // profile arrives late.
  useEffect(() => {
    if (isFirst) trackFirstDepositStart();
  }, [isFirst]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the frame changes on each render.
  useEffect(() => {
    if (!needsTerms) return;
    // Turns false when the page goes away or the terms are no longer pending. An answer that comes
    // after that must neither accept anything nor close whatever page is open by then.
    let isOpen = true;
    const ask = async () => {
      const agrees = await askToAcceptTerms(
        {
          title: "DEPOSIT.FIRST_DEP_DIALOG.TITLE",
          text: "DEPOSIT.FIRST_DEP_DIALOG.DESCRIPTION",
          link: "DEPOSIT.FIRST_DEP_DIALOG.DESCRIPTION_BTN",
          agree: "DEPOSIT.FIRST_DEP_DIALOG.CONFIRM_BUTTON",
        },
        { label: translate("DEPOSIT.FIRST_DEP_DIALOG.CANCEL_BUTTON"), style: "cancel" },
      );
      if (!isOpen) return;
      // `close` is also the callback for a refusal: if the backend doesn't record the consent, the
      // page closes just as if the player had declined.
      if (agrees) deposit.acceptTerms(close);
      else close();
    };
    ask();
    return () => {
      isOpen = false;
    };
  }, [deposit, needsTerms]);
}
