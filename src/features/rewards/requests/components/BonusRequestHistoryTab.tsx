/*
 * Lists the player's bonus requests for a period picked in a calendar. The period, the status and
 * the entries live in the shared `requests` part of `BonusesController`, so they outlast this
 * component, and the tab only reads them and asks for loads. Until there is a period, the list
 * offers the choice of one instead of loading.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { formatCalendarPeriod } from "@/core/time/calendarDays";
import { FilterBar } from "@/ui_kit/choices/FilterBar";
import { FilteredList } from "@/ui_kit/lists/FilteredList";
import { FilteredListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { AppText } from "@/ui_kit/text/AppText";
import { BonusesController } from "../../BonusesController";
import type { ClientBonusRequest } from "../ClientBonusRequest";
import { BonusRequestCard } from "./BonusRequestCard";
import { type RequestTabProps, useIsInTokenAccount } from "./RequestTabProps";

const textOf = (name: string) => translate(`BONUSES.REQUESTS.${name}`);

/** The player's requests, filtered by date. */
export function BonusRequestHistoryTab({ offerTokenAccount }: RequestTabProps) {
  const { requests } = useController(BonusesController);
  // The selectors make the tab render again when these values change; the plain call above only
  // fetches the controller for its methods.
  const entries = useController(BonusesController, (it) => it.requests.entries);
  const status = useController(BonusesController, (it) => it.requests.status);
  const period = useController(BonusesController, (it) => it.requests.period);
  const isInTokenAccount = useIsInTokenAccount();
  const openCalendar = async () => {
    const title = translate("BONUSES.FILTERS_PAGE.DATES");
    // The calendar starts from the current period. If it closes without a choice, the period and
    // the list stay as they are; otherwise `loadPeriod` empties the list before loading, so old
    // entries don't appear under new dates.
    const chosen = await openPage("CustomRoundedCalendar", { title, period });
    if (chosen) requests.loadPeriod(chosen);
  };
  // In another account the calendar opens only after the switch, since it is passed on as the
  // callback. Both the filter bar and the empty state use this function.
  const choose = () => (isInTokenAccount ? openCalendar() : offerTokenAccount(openCalendar));
  // The period decides between two empty states: with one, there were no requests in those days;
  // without one, the player is invited to choose dates, and pulling to refresh does nothing.
  return (
    <FilteredList
      top={
        <FilterBar icon="calendar" moreCount={0} onMore={choose}>
          <View style={styles.period}>
            <AppText color="textSecondary" numberOfLines={1}>
              {period ? formatCalendarPeriod(period) : textOf("NO_DATES")}
            </AppText>
          </View>
        </FilterBar>
      }
      filter={period}
      // Nothing loads until the player has chosen a period.
      status={period ? status : "loaded"}
      items={entries}
      keyOf={keyOf}
      renderItem={renderItem}
      skeleton={<FilteredListSkeleton count={4} />}
      empty={
        period
          ? { drawing: "receipt", title: textOf("NONE"), text: textOf("NONE_TEXT") }
          : {
              drawing: "receipt",
              title: textOf("CHOOSE"),
              text: textOf("CHOOSE_TEXT"),
              action: { text: textOf("CHOOSE_DATES"), onTap: choose },
            }
      }
      errorTitle={textOf("ERROR")}
      onRefresh={() => period && requests.load()}
    />
  );
}

/**
 * Defined outside the component, like `renderItem`, so that the list gets the same functions on
 * each render.
 */
const keyOf = ({ id }: ClientBonusRequest) => String(id);

const renderItem = ({ item }: { readonly item: ClientBonusRequest }) => (
  <BonusRequestCard request={item} />
);

const styles = StyleSheet.create({ period: { paddingHorizontal: 16 } });
