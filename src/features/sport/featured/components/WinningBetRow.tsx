/*
 * Draws the table of top wins: a header, and rows that expand to the bet behind the win. Both go
 * through `Columns`, which keeps their cells aligned. Opening a row asks the shared
 * `TopWinningBetsController` to check the bet, and the expanded part reads the result from the
 * same controller by `dudId`. The row itself therefore keeps only whether it is open, and a bet
 * that was loaded once is still there when the row is opened again.
 */
import type { Decimal } from "decimal.js";
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { PlacedSelections } from "@/features/my_bets/components/cards/PlacedSelections";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { ExpandCollapse } from "@/ui_kit/frames/ExpandCollapse";
import { RotatingChevron } from "@/ui_kit/rows/RotatingChevron";
import { SectionNote } from "@/ui_kit/rows/SectionNote";
import { Spinner } from "@/ui_kit/states/Spinner";
import { AppText } from "@/ui_kit/text/AppText";
import { TopWinningBetsController, type TopWinningDudModel } from "../TopWinningBetsController";

interface Props {
  readonly bet: TopWinningDudModel;
  readonly place: number;
}

/** A player's win. Expands to show the bet. */
export function WinningBetRow({ bet, place }: Props) {
  const winners = useController(TopWinningBetsController);
  const [isOpen, setOpen] = useState(false);
  const { divider: borderColor } = useAppTheme();
  const { dudId, stake, winAmount, currency } = bet;
  const open = () => {
    // Asked for on opening only, never on closing. Opening again is harmless after a success, as
    // the controller doesn't request a bet that it has, and after a failure it serves as another
    // try.
    if (!isOpen) winners.check(dudId);
    setOpen(!isOpen);
  };
  return (
    <View style={[styles.frame, { borderColor }]}>
      <CustomTapArea aria-expanded={isOpen} onTap={open}>
        <Columns
          place={
            <AppText weight={600} maxFontSizeMultiplier={1.2}>
              {place}
            </AppText>
          }
          stake={
            <AppText numberOfLines={1} maxFontSizeMultiplier={1.2}>
              {formatMoney(stake, currency)}
            </AppText>
          }
          win={
            <AppText weight={600} numberOfLines={1} maxFontSizeMultiplier={1.2}>
              {formatMoney(winAmount, currency)}
            </AppText>
          }
          end={<RotatingChevron isOpen={isOpen} />}
        />
      </CustomTapArea>
      <ExpandCollapse isOpen={isOpen}>
        <WinningBetSelections dudId={dudId} />
      </ExpandCollapse>
    </View>
  );
}

/**
 * A missing amount leaves the cell empty. A zero is still shown, since a `Decimal` is an object
 * and so is truthy whatever its value.
 */
const formatMoney = (amount: Decimal | undefined, currency: string | undefined) =>
  amount
    ? appendCurrencySymbol(formatAmount(amount, { currency, isGrouped: true }), {
        currency,
        numericOnly: false,
      })
    : "";

/**
 * Shows the bet, an error with a retry, or a spinner. The spinner is the fallback for every other
 * state, also for when the controller has no entry yet, as before the first check.
 */
function WinningBetSelections({ dudId }: { readonly dudId: number }) {
  const winners = useController(TopWinningBetsController);
  const found = useController(TopWinningBetsController, (all) => all.dudRecord(dudId));
  // The record is tested before the status, so a bet that is there is shown whatever the status
  // says.
  if (found?.record) {
    return (
      <View style={styles.selections}>
        <PlacedSelections bet={found.record} onCompetition={winners.openCompetition} />
      </View>
    );
  }
  if (found?.status === "error") {
    const retry = () => winners.check(dudId);
    return <SectionNote text={translate("SPORT.LAST_WINNERS.ERROR")} onRetry={retry} />;
  }
  return (
    <View style={styles.loading}>
      <Spinner />
    </View>
  );
}

/**
 * Passes no `end`, since there is nothing to expand. `Columns` still draws that cell at its fixed
 * width, without which the header's last two columns would be wider than those of the rows.
 */
export const WinningBetsHeader = () => (
  <Columns
    place={<Head text="#" />}
    stake={<Head text={translate("SPORT.LAST_WINNERS.STAKE")} />}
    win={<Head text={translate("SPORT.LAST_WINNERS.WIN_AMOUNT")} />}
  />
);

const Head = ({ text }: { readonly text: string }) => (
  <AppText size="small" color="textSecondary" numberOfLines={1} maxFontSizeMultiplier={1.2}>
    {text}
  </AppText>
);

interface ColumnsProps {
  readonly place: ReactNode;
  readonly stake: ReactNode;
  readonly win: ReactNode;
  readonly end?: ReactNode;
}

/**
 * The outer cells have fixed widths and the two amounts share the rest equally. With a row 360
 * wide, 32 go to the padding and 28 + 20 to the outer cells, which leaves 140 for each amount.
 */
const Columns = ({ place, stake, win, end }: ColumnsProps) => (
  <View style={styles.row}>
    <View style={styles.place}>{place}</View>
    <View style={styles.stake}>{stake}</View>
    <View style={styles.win}>{win}</View>
    <View style={styles.end}>{end}</View>
  </View>
);

const styles = StyleSheet.create({
  frame: { borderBottomWidth: 1 },
  row: { height: 44, flexDirection: "row", alignItems: "center", paddingHorizontal: 16 },
  place: { width: 28 },
  stake: { flex: 1 },
  win: { flex: 1, alignItems: "flex-end" },
  end: { width: 20, alignItems: "flex-end" },
  selections: { paddingBottom: 8 },
  loading: { height: 56, alignItems: "center", justifyContent: "center" },
});
