/*
 * Shows the page of one bonus, which it looks up in the controller by the ids from the page
 * arguments. A reload therefore updates the open page, and a bonus that has left its list turns it
 * into the message that it's gone. `PageContent` picks between skeleton, error, message and
 * content by the list's status; `bonusCardItem` decides on the buttons.
 */
import { useEffect } from "react";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { translate } from "@/core/localization/translate";
import type { PageArguments } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { FilteredListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { BonusesController } from "../../BonusesController";
import type { Bonus } from "../Bonus";
import { bonusCardItem } from "../BonusCardItem";
import type { BonusPlace } from "../bonusEvents";
import { BonusDetails } from "./BonusDetails";
import {
  BonusDepositButton,
  CancelBonusButton,
  ClaimBonusButton,
  FreeDudCashOutButton,
} from "./bonusActions";
import { useReloadOnFocus } from "./useReloadOnFocus";

interface Props {
  /**
   * Holds the ids to find the bonus by, and the place that the buttons report.
   */
  readonly seen: PageArguments<"BonusDetailsPage">;
}

/** A bonus in its current state, with what can be done with it; a message if it's gone. */
export function BonusContent({ seen }: Props) {
  const controller = useController(BonusesController);
  // Undefined while the list hasn't loaded yet as well as when the bonus is gone; `status` tells
  // the two apart.
  const bonus = useController(BonusesController, (it) => it.findBonus(seen));
  const status = useController(BonusesController, ({ sportBonuses, casinoBonuses }) =>
    seen.place === "sport" ? sportBonuses.status : casinoBonuses.status,
  );
  // Loads just the list that this bonus belongs to, while a retry after an error loads everything.
  useReloadOnFocus(() => {
    if (seen.place === "sport") controller.sportBonuses.load();
    else controller.loadCasinoBonuses();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening.
  useEffect(
    () =>
      logAnalyticsEvent("bonuses_details_screen_view", {
        place: seen.place,
        bonus_id: String(seen.id),
        bonus_name: bonus?.name ?? "",
      }),
    [],
  );
  // The cancel button is the last row of the details; the other buttons sit in the footer.
  return (
    <PageContent
      status={status}
      isEmpty={!bonus}
      skeleton={<FilteredListSkeleton count={3} />}
      empty={{
        drawing: "gift",
        title: translate("BONUSES.BONUS_PAGE.GONE"),
        text: translate("BONUSES.BONUS_PAGE.GONE_TEXT"),
      }}
      errorTitle={translate("BONUSES.ERROR_PAGE.TITLE")}
      onRetry={controller.loadAll}
    >
      {bonus && (
        <>
          <BonusDetails bonus={bonus}>
            {bonusCardItem(bonus).canCancel && (
              <CancelBonusButton isRow bonus={bonus} seen={seen} />
            )}
          </BonusDetails>
          <BonusFooter bonus={bonus} seen={seen} />
        </>
      )}
    </PageContent>
  );
}

interface FooterProps {
  readonly bonus: Bonus;
  readonly seen: BonusPlace;
}

/** The buttons of a bonus' own page; nothing if there are none. */
function BonusFooter({ bonus, seen }: FooterProps) {
  const { canClaim, canCashOut, needsDeposit } = bonusCardItem(bonus);
  // Without this check, a bonus with nothing to do would still get an empty footer.
  if (!canClaim && !canCashOut && !needsDeposit) return null;
  // Free bets can't be cancelled, so the caption that promises it would be wrong.
  const caption = canClaim && bonus.type !== "freeDud" && translate("BONUSES.BONUS_PAGE.NO_RISK");
  // `caption` is `false` when there's nothing to promise, which `||` turns into `undefined`.
  return (
    <PageFooter caption={caption || undefined}>
      {canCashOut && <FreeDudCashOutButton bonus={bonus} seen={seen} />}
      {needsDeposit && <BonusDepositButton style="primary" />}
      {canClaim && <ClaimBonusButton bonus={bonus} seen={seen} style="secondary" withAmount />}
    </PageFooter>
  );
}
