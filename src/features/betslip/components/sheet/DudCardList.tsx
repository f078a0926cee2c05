import { FlashList } from "@shopify/flash-list";
import { StyleSheet } from "react-native";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { ListCell } from "@/ui_kit/lists/ListCell";
import { BetslipController } from "../../BetslipController";
import type { SlipRow } from "../../sheet/slipRows";
import { BookingCodeRow } from "../booking/BookingCodeRow";
import { NotCombinableNotice } from "../builder/NotCombinableNotice";
import { CouponNotices } from "../money/CouponNotices";
import { BetRow } from "./BetRow";
import { FieldScroll } from "./FieldScroll";
import { MatchRow } from "./MatchRow";
import { NewEventsDivider } from "./NewEventsDivider";
import { PlacementNotice } from "./PlacementNotice";
import { SelectionRow } from "./SelectionRow";
import { SingleRow } from "./SingleRow";
import { SlipFoot } from "./SlipFoot";

/** The bets that the slip offers, with their outcomes. Only what can be seen is drawn. */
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

/** A row that leaves the screen is used again for one of the same type. */
const typeOf = ({ type }: SlipRow) => type;

function renderRow({ item }: { readonly item: SlipRow }) {
  switch (item.type) {
    // Where there is a stake, each bet has a row of its own: typing must never go on in another one.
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

const styles = StyleSheet.create({ content: { paddingBottom: 16 } });
