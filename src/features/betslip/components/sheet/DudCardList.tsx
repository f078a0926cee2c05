import { FlashList } from "@shopify/flash-list";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { ListCell } from "@/ui_kit/lists/ListCell";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { AppText } from "@/ui_kit/text/AppText";
import { BetslipController } from "../../BetslipController";
import type { SlipRow } from "../../sheet/slipRows";
import { BookingCodeRow } from "../booking/BookingCodeRow";
import { NotCombinableNotice } from "../builder/NotCombinableNotice";
import { CouponNotices } from "../money/CouponNotices";
import { QuickDudSwitcherWidget } from "../quick/QuickDudSwitcherWidget";
import { BetRow } from "./BetRow";
import { ClearCouponButtonWidget } from "./ClearCouponButtonWidget";
import { FieldScroll } from "./FieldScroll";
import { MatchRow } from "./MatchRow";
import { PlacementNotice } from "./PlacementNotice";
import { SelectionRow } from "./SelectionRow";
import { SingleRow } from "./SingleRow";

/** The cards of the slip with their outcomes, as a virtualised list. */
export function DudCardList() {
  const { sheet } = useController(BetslipController);
  const rows = useNotifier(sheet, ({ rows }) => rows);
  return (
    <FlashList
      data={rows}
      keyExtractor={keyOf}
      getItemType={typeOf}
      renderItem={renderRow}
      CellRendererComponent={ListCell}
      renderScrollComponent={FieldScroll}
      keyboardShouldPersistTaps="handled"
      ListHeaderComponent={Notices}
      ListFooterComponent={BookingCodeRow}
      contentContainerStyle={styles.content}
    />
  );
}

const Notices = () => (
  <>
    <PlacementNotice />
    <NotCombinableNotice />
    <CouponNotices />
  </>
);

const keyOf = ({ key }: SlipRow) => key;

/** `FlashList` recycles rows that scroll off for others of the same type. */
const typeOf = ({ type }: SlipRow) => type;

function renderRow({ item }: { readonly item: SlipRow }) {
  switch (item.type) {
    // The `key` keeps rows with a stake field from being recycled: typing would go on in another bet's
    // field.
    case "single":
      return <SingleRow key={item.key} cardId={item.cardId} />;
    case "bet":
      return <BetRow key={item.key} cardId={item.cardId} />;
    case "selection":
      return <SelectionRow cardId={item.cardId} eventId={item.eventId} />;
    case "match":
      return <MatchRow cardId={item.cardId} gameId={item.gameId} />;
    case "newEvents":
      return <NewEventsDivider />;
    case "foot":
      return <SlipFoot />;
  }
}

/** Separates the outcomes of a placed bet that is being changed from added ones. */
const NewEventsDivider = () => (
  <View style={styles.line}>
    <View style={styles.side}>
      <HairlineDivider />
    </View>
    <AppText weight={500} color="textSecondary">
      {translate("COUPON.NEW_EVENTS_DIVIDER.TITLE")}
    </AppText>
    <View style={styles.side}>
      <HairlineDivider />
    </View>
  </View>
);

/** The buttons below the cards: one clears the slip, the other turns on quick bet. */
function SlipFoot() {
  const { edited } = useController(BetslipController);
  const isEditing = useNotifier(edited, ({ state }) => state !== undefined);
  const { surface: backgroundColor } = useAppTheme();
  return (
    <View style={[styles.foot, { backgroundColor }]}>
      <ClearCouponButtonWidget />
      {!isEditing && <QuickDudSwitcherWidget />}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 16 },
  line: { flexDirection: "row", alignItems: "center", gap: 8, padding: 8 },
  side: { flex: 1 },
  foot: {
    minHeight: 40,
    flexDirection: "row",
    // With large fonts on small phones, each button gets a line of its own.
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 16,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
});
