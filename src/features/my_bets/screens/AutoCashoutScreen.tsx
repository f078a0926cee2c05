/*
 * Chooses between three views from the bet's current state. A bet that is missing or no longer
 * open gets the sold notice, an open one with an auto cash-out amount gets its rule, and any other
 * open bet gets the form. Cancelling the rule closes the page.
 */
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { RuleForm } from "../components/cash_out/RuleForm";
import { RuleView } from "../components/cash_out/RuleView";
import { SoldBetNotice } from "../components/cash_out/SoldBetNotice";
import { useDud } from "../components/useDud";

/** Auto cash-out: shows the bet's rule, or the form for a new one. */
export function AutoCashoutScreen({ arguments: { dudId }, close }: PageProps<"AutoCashoutScreen">) {
  // The page argument is converted, as bets are looked up by number.
  const bet = useDud(Number(dudId));
  return (
    <>
      <MainAppBar
        title={translate("AUTO_CASHOUT.AUTO_CASHOUT")}
        actions={<AppBarAccountArea kind="sport" />}
      />
      {!bet?.isOpen && <SoldBetNotice />}
      {bet?.isOpen &&
        (bet.autoCashOutAmount ? (
          <RuleView bet={bet} onCancelled={close} />
        ) : (
          <RuleForm bet={bet} />
        ))}
    </>
  );
}
