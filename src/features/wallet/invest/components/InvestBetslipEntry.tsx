/*
 * Draws one picked offer with its income figures, a field for the amount and a button to invest
 * it. The exported component only picks the key for Entry, which holds the typed text as its
 * state. On each render, Entry derives from that text and the session whether the amount is within
 * the balance and whether the button is enabled. Investing and removing both go through
 * InvestBookController by the offer's id.
 */
import { useState } from "react";
import { Animated, Keyboard, StyleSheet, useWindowDimensions, View } from "react-native";
import { formatAmount } from "@/core/formats/formatAmount";
import { readAmount } from "@/core/formats/readAmount";
import { translate } from "@/core/localization/translate";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { availableBalance } from "@/core/session/availableBalance";
import { currentCurrency } from "@/core/session/currentCurrency";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { DudInputFieldWidget } from "@/ui_kit/fields/DudInputFieldWidget";
import { findBrokenBound } from "@/ui_kit/fields/findBrokenBound";
import { useSwipeAway } from "@/ui_kit/motion/useSwipeAway";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";
import { AttributeRow } from "@/ui_kit/rows/AttributeRow";
import { AppText } from "@/ui_kit/text/AppText";
import { formatPayment } from "../../payments/formatPayment";
import { InvestBookController } from "../InvestBookController";
import type { InvestCollection } from "../InvestBookTab";
import { formatInvestPercent } from "./formatInvestment";

const textOf = (name: string) => translate(`INVEST_BOOK.INVEST_BOOK_BETSLIP.${name}`);

interface Props {
  readonly collection: InvestCollection;
}

/** An offer that the player has picked, and how much they invest in it. A swipe takes it away. */
export function InvestBetslipEntry(props: Props) {
  // The key resets the amount when the currency changes: 100 of one aren't 100 of another.
  const currency = useController(UserSessionController, () => currentCurrency());
  return <Entry key={currency} {...props} />;
}

function Entry({ collection: picked }: Props) {
  const { id, name } = picked;
  const investBook = useController(InvestBookController);
  // The controller's version of the offer is preferred, and the picked one stands in when it finds
  // none. The picture and the percentages come from this one, while the id and the name stay those
  // of the picked offer.
  const collection = useController(InvestBookController, (it) => it.findCollection(id)) ?? picked;
  const isBusy = useController(InvestBookController, (it) => it.isInvesting(id));
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  const balance = useController(UserSessionController, ({ profile }) => profile.balance);
  const { pageBackground, divider: borderColor } = useAppTheme();
  const { width } = useWindowDimensions();
  const [text, setText] = useState("");
  // Shared by the close button and the swipe, so both ways of removing an offer end in the same
  // call.
  const remove = () => investBook.removeFromBetslip(id);
  // The entry leaves towards the side where a line of text starts: to the left (-1) in
  // left-to-right layouts, to the right (1) in the others.
  const { drag, panHandlers } = useSwipeAway({
    axis: "x",
    outwards: useIsRightToLeft() ? 1 : -1,
    length: () => width,
    onAway: remove,
  });
  // The bound is what the player has available, not the volume left in the offer. With 5000
  // available, typing 6000 gives "maximum".
  const isTooMuch = findBrokenBound(text, { maximum: availableBalance(balance) }) === "maximum";
  const amount = readAmount(text);
  // Comparing with true turns the undefined of an unreadable amount into false. An amount of 0
  // disables the button too, but without marking the field as wrong: that happens only when a
  // logged-in player exceeds the balance.
  const isValid = isLoggedIn && !isTooMuch && amount?.gt(0) === true;
  // Uses the text and the amount of the render in which the button was tapped, so the comparison
  // in clear is with what was actually sent.
  const invest = () => {
    Keyboard.dismiss();
    // The player may have typed another amount meanwhile.
    const clear = () => setText((next) => (next === text ? "" : next));
    // A valid amount is never null, but testing it as well lets TypeScript see that. If the field
    // held 100 at the tap and holds 250 when clear runs, the 250 stays.
    if (amount && isValid) investBook.invest(id, amount, clear);
  };
  return (
    <Animated.View
      {...panHandlers}
      style={[
        styles.entry,
        { backgroundColor: pageBackground, borderColor, transform: [{ translateX: drag }] },
      ]}
    >
      <View style={styles.head}>
        <View style={styles.picture}>
          <SmartImageWidget source={collection.coverImage} fit="cover" width={112} />
        </View>
        <View style={styles.texts}>
          <View style={styles.title}>
            <AppText size="title" weight={600} numberOfLines={3} style={styles.name}>
              {name}
            </AppText>
            <CustomTapArea label={`${textOf("REMOVE")} ${name}`} hitSlop={12} onTap={remove}>
              <AppIcon name="close" size={20} color="iconSecondary" />
            </CustomTapArea>
          </View>
          <AttributeRow
            style={styles.income}
            label={textOf("MOUNTLY_INCOME")}
            value={`${formatAmount(collection.monthlyIncome, { truncate: false, decimals: 2 })}\u00a0%`}
          />
          <AttributeRow
            style={styles.income}
            label={textOf("SALES_INCOME")}
            value={formatInvestPercent(collection.percent)}
          />
        </View>
      </View>
      <DudInputFieldWidget
        kind="payment"
        label={`${textOf("AMOUNT")} ${name}`}
        hint={textOf("AMOUNT")}
        value={text}
        onChanged={setText}
        isValid={!isLoggedIn || !isTooMuch}
      />
      <CustomButton
        style="primary"
        text={translate("INVEST_BOOK.COLLECTION_PAGE.MAKE_INVESTMENT_BUTTON")}
        amount={isValid ? formatPayment(text) : undefined}
        isEnabled={isValid}
        isLoading={isBusy}
        onTap={invest}
      />
    </Animated.View>
  );
}

/**
 * The flex of the title works along the column: it takes the height left beside the picture, which
 * pushes the income rows to the bottom. The flex of the name works along the row and pushes the
 * close icon to the end. The picture's width of 112 is also passed to the image.
 */
const styles = StyleSheet.create({
  entry: { gap: 8, padding: 8, borderBottomWidth: 1 },
  head: { flexDirection: "row", gap: 8 },
  picture: { width: 112, height: 112, borderRadius: 5, overflow: "hidden" },
  texts: { flex: 1, paddingEnd: 8 },
  title: { flex: 1, flexDirection: "row", alignItems: "flex-start", gap: 8 },
  name: { flex: 1 },
  income: { gap: 8 },
});
