/*
 * Shows one holding as a card with its picture, name, id, date and total. The card sells nothing
 * itself: its button only calls onBurnOut, and InvestBookController is asked just for the busy
 * state. The total is formatted with its currency first and then goes through hide, so that hook
 * has the last word on what is drawn.
 */
import { StyleSheet, View } from "react-native";
import { parseUtcDate } from "@/core/formats/parseUtcDate";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { useHiddenText } from "@/page_frame/useHiddenText";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";
import { AmountRow } from "@/ui_kit/rows/AmountRow";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { InvestBookController } from "../InvestBookController";
import type { InvestmentItem } from "../InvestmentItem";
import { formatInvestment } from "./formatInvestment";

interface Props {
  readonly investment: InvestmentItem;
  /**
   * Can only be called while the total is above 0, as the button isn't drawn otherwise.
   */
  readonly onBurnOut: () => void;
}

const textOf = (name: string) => translate(`INVEST_BOOK.MY_ACTIVE_INVESTMENT_CARD.${name}`);

/** An investment, with the button to sell it back. */
export function ActiveInvestmentCard({ investment, onBurnOut }: Props) {
  const { name, collectionId, collectionImage, total, currency, rewardDate } = investment;
  // The question is about this one investment, so each card gets its own answer for the loading
  // state of its button.
  const isBusy = useController(InvestBookController, (it) => it.isBurningOut(investment));
  const { surface: backgroundColor } = useAppTheme();
  const leftToRight = useLeftToRight();
  const hide = useHiddenText();
  // If this comes out as an empty text, the row with the date is left out below.
  const date = leftToRight(parseUtcDate(rewardDate, "basic"));
  return (
    <View style={[styles.card, { backgroundColor }]}>
      <View style={styles.head}>
        <View style={styles.picture}>
          <SmartImageWidget source={collectionImage} fit="cover" width={72} />
        </View>
        <View style={styles.texts}>
          <AppText size="title" weight={600} numberOfLines={2}>
            {name}
          </AppText>
          <AppText size="small" color="textSecondary">
            {leftToRight(`ID ${collectionId}`)}
          </AppText>
        </View>
      </View>
      <View>
        {date !== "" && <AmountRow label={textOf("EXPIRATION_DATE_LABEL")} amount={date} />}
        <AmountRow
          isTotal
          label={textOf("INVESTMENT_AMOUNT_LABEL")}
          amount={hide(formatInvestment(total, currency))}
        />
      </View>
      {total.gt(0) && (
        <CustomButton
          style="grey"
          text={textOf("BURN_BUTTON")}
          isLoading={isBusy}
          allowsRapidTaps={false}
          onTap={onBurnOut}
        />
      )}
    </View>
  );
}

/**
 * The box of the picture clips its content, which gives the image the rounded corners. Its width
 * of 72 is also passed to the image, so change both together.
 */
const styles = StyleSheet.create({
  card: { gap: 8, marginHorizontal: 8, padding: 8, borderRadius: 5 },
  head: { flexDirection: "row", gap: 8 },
  picture: { width: 72, height: 72, borderRadius: 5, overflow: "hidden" },
  texts: { flex: 1, gap: 4 },
});
