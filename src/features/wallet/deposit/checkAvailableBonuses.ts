/*
 * Asks the player about unclaimed bonuses before a deposit goes on. Without a claimable one it
 * resolves with true at once; otherwise the brand's setting picks one of two dialogs, one that
 * names the product or a general one. In both, just one answer carries `isYes` and lets the
 * deposit continue, while the others lead to a page with bonuses.
 */
import { walletValues } from "@/core/brand/walletValues";
import { showAppAlertDialog } from "@/core/feedback/showAppAlertDialog";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { Bonus } from "@/features/rewards/bonuses/Bonus";

interface BonusList {
  readonly value: readonly Pick<Bonus, "type" | "canAccept">[];
}

export interface ClaimableBonuses {
  readonly sportBonuses: BonusList;
  readonly casinoBonuses: BonusList;
}

/**
 * Both conditions must hold for the same bonus: a claimable one of another type doesn't count, nor
 * does a "wagering" one that can't be accepted.
 */
const isAvailable = ({ value }: BonusList) =>
  value.some(({ type, canAccept }) => type === "wagering" && canAccept);

/**
 * Some bonuses only count for deposits made after claiming them. Resolves with true if the player wants
 * to deposit anyway.
 */
export async function checkAvailableBonuses(bonuses: ClaimableBonuses): Promise<boolean> {
  const hasSport = isAvailable(bonuses.sportBonuses);
  const hasCasino = isAvailable(bonuses.casinoBonuses);
  if (!hasSport && !hasCasino) return true;
  return walletValues.namesBonusesBeforeDeposit
    ? showAvailableBonusDialog(hasSport, hasCasino)
    : showBonusCheckDialog();
}

function showAvailableBonusDialog(hasSport: boolean, hasCasino: boolean) {
  const textOf = (name: string) => translate(`DEPOSIT.AVAILABLE_BONUS.${name}`);
  const sport = {
    label: textOf("SPORT_BUTTON"),
    style: "ok",
    onPressed: () => openPage("SportBonusesPage"),
  } as const;
  // The label's key says `CANCEL_BUTTON`, yet a tap opens the casino bonuses.
  const casino = {
    label: textOf("CANCEL_BUTTON"),
    style: "ok",
    onPressed: () => openPage("CasinoBonusesPage"),
  } as const;
  return showAppAlertDialog(textOf("TITLE"), {
    subtitle: textOf("SUB_TITLE"),
    answers: [
      { label: textOf("CONFIRM_BUTTON"), style: "constructive", isYes: true },
      ...(hasSport ? [sport] : []),
      ...(hasCasino ? [casino] : []),
    ],
  });
}

/**
 * Here `CANCEL_BUTTON` carries `isYes` and goes on with the deposit, while `CONFIRM_BUTTON` leads
 * to the bonuses.
 */
function showBonusCheckDialog() {
  const textOf = (name: string) => translate(`DEPOSIT.BONUS_CHECK.${name}`);
  return showAppAlertDialog(textOf("TITLE"), {
    style: "destructive",
    subtitle: textOf("DESCRIPTION"),
    answers: [
      { label: textOf("CONFIRM_BUTTON"), style: "ok", onPressed: () => openPage("BonusesPage") },
      { label: textOf("CANCEL_BUTTON"), style: "cancel", isYes: true },
    ],
  });
}
