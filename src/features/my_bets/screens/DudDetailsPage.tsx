/*
 * Shows one placed bet with its selections, amounts and actions, and offers to sell it where
 * that's possible. The bet is looked up by number in the shared list of bets, so the page switches
 * by itself between the details and a fallback as the bet leaves or enters that list. The fallback
 * changes the shared list to bring the bet back: it starts a first load or removes the filter. If
 * the bet then turns up, the details replace the fallback.
 */
import { useLayoutEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import type { DudRecord } from "@/core/bets/DudRecord";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { BetslipController } from "@/features/betslip/BetslipController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { useIsPageFocused } from "@/page_frame/useIsPageFocused";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { MyBetsSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { DudBell } from "../components/cards/DudBell";
import { DudCardActions } from "../components/cards/DudCardActions";
import { DudIdLine } from "../components/cards/DudIdLine";
import { DudInfo } from "../components/cards/DudInfo";
import { DudMarks } from "../components/cards/DudMarks";
import { DudStatusRow } from "../components/cards/DudStatusRow";
import { dudTitle } from "../components/cards/dudTitle";
import { listDudAmounts } from "../components/cards/listDudAmounts";
import { canRepeatDud, isEditDudAvailable } from "../components/cards/loadDudIntoBetslip";
import { PlacedSelections } from "../components/cards/PlacedSelections";
import { CashOutHint } from "../components/cash_out/CashOutHint";
import { CashOutButtons, isForSale } from "../components/cash_out/CashoutButton";
import { inviteToLiveGames } from "../components/inviteToLiveGames";
import { useDud } from "../components/useDud";
import { MyBetsController } from "../MyBetsController";

/** The page of a placed bet with all its selections. */
export function DudDetailsPage({ arguments: { dudId } }: PageProps<"DudDetailsPage">) {
  // The argument is text, while bets are looked up by a numeric id.
  const bet = useDud(Number(dudId));
  return bet ? <Details bet={bet} /> : <MissingBet />;
}

function Details({ bet }: { readonly bet: DudRecord }) {
  // A bet with three selections gets a heading with the number 3 and its total odds. A bet with
  // one gets neither.
  const count = bet.selections.length;
  return (
    <>
      <MainAppBar title={dudTitle(bet)} actions={<Actions bet={bet} />} />
      <ScrollView>
        <View style={styles.head}>
          <DudStatusRow bet={bet}>
            <DudMarks bet={bet} />
          </DudStatusRow>
          <DudIdLine bet={bet} />
        </View>
        {count > 1 && (
          <SectionHeader title={translate("COUPON.DUD_CARD.AMOUNT", { amount: String(count) })} />
        )}
        <PlacedSelections bet={bet} />
        <View style={styles.money}>
          <DudInfo amounts={listDudAmounts(bet)} odds={count > 1 ? bet.odds : undefined} isLarge />
        </View>
      </ScrollView>
      {isForSale(bet) && (
        <PageFooter caption={<CashOutHint />}>
          <CashOutButtons bet={bet} />
        </PageFooter>
      )}
    </>
  );
}

function Actions({ bet }: { readonly bet: DudRecord }) {
  const { edited } = useController(BetslipController);
  // Turns true as soon as the betslip has a bet under edit. The edit action needs this as well as
  // a bet that can be edited, while repeating depends on the bet alone.
  const isEditing = useNotifier(edited, ({ state }) => state !== undefined);
  return (
    <View style={styles.actions}>
      {canRepeatDud(bet) && <DudCardActions bet={bet} mode="repeat" />}
      <DudBell bet={bet} place="myDud" />
      {isEditDudAvailable(bet) && isEditing && <DudCardActions bet={bet} mode="edit" />}
    </View>
  );
}

/**
 * The bet isn't in the list. If it has just been sold or settled, the filter hides it: without it, the
 * player sees how it ended.
 */
function MissingBet() {
  const myBets = useController(MyBetsController);
  const status = useController(MyBetsController, (it) => it.status);
  const errorText = useController(MyBetsController, (it) => it.errorText);
  const isFocused = useIsPageFocused();
  // A layout effect because "init" is drawn below as the empty state: a status that changes here
  // does so before the player sees that. The effect runs on opening and when the focus changes,
  // not when a load ends, since it reads the status from the controller and doesn't list it as a
  // dependency.
  useLayoutEffect(() => {
    // The two branches exclude each other: a list that was never loaded is loaded with the filter
    // it has, and only otherwise is the filter removed. The filter is shared with the list of
    // bets, so a page that lies under another one leaves it alone until it has the focus again.
    if (myBets.status === "init") myBets.reload();
    else if (isFocused && myBets.filter) myBets.applyFilter(undefined);
  }, [myBets, isFocused]);
  // `isEmpty` is fixed and there are no children, because a bet that is found is drawn by
  // `Details`. What remains is the skeleton, the error with its retry, or the notice that the bet
  // is gone.
  return (
    <>
      <MainAppBar title={translate("LEFT_DRAWER.MY_BETS")} />
      <PageContent
        // Guests' bets are never loaded: the page shows its empty state instead of a skeleton.
        status={status === "init" ? "loaded" : status}
        isEmpty
        skeleton={<MyBetsSkeleton />}
        empty={{
          drawing: "receipt",
          title: translate("MY_BETS.GONE.TITLE"),
          text: translate("MY_BETS.GONE.TEXT"),
          action: inviteToLiveGames(),
        }}
        errorTitle={translate("MY_BETS.GET_HISTORY.ERROR.TITLE")}
        errorText={errorText}
        onRetry={() => myBets.reload()}
      >
        {null}
      </PageContent>
    </>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: "row", gap: 24, paddingHorizontal: 16 },
  head: { gap: 8, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 12 },
  money: { paddingHorizontal: 16, paddingVertical: 8 },
});
