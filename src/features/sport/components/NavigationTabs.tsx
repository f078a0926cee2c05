/*
 * Lays out sports as tabs with a page each and adds icons, translated titles, tap logging and
 * pinning to the general tab view. The parent owns the selection and the pins: taps are reported
 * through callbacks, and the new state comes back in the props. A pin appears in one of two forms,
 * as a mere mark on a tab or as a button on the selected one, and the conditions for both have to
 * match so that they don't overlap.
 */
import { memo, type ReactNode, useCallback } from "react";
import { StyleSheet } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { translate } from "@/core/localization/translate";
import { sportInfoFor } from "@/core/sport/catalog/sportInfoFor";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { SportIcon } from "@/ui_kit/pictures/SportIcon";
import { CustomSportTabView } from "@/ui_kit/tabs/CustomSportTabView";
import { SportTab } from "@/ui_kit/tabs/SportTab";
import type { SportTabItem } from "../lists/groupGamesBySport";

interface Props<Sport> {
  readonly sports: readonly Sport[];
  readonly selectedSportId: number | undefined;
  readonly onSelected: (sportId: number) => void;
  /** Without this callback, sports can't be pinned. */
  readonly onPinTap?: (sportId: number) => void;
  readonly renderPage: (sport: Sport) => ReactNode;
  readonly underStrip?: ReactNode;
}

/** A tab and a page for each sport. */
export function NavigationTabs<Sport extends SportTabItem>(props: Props<Sport>) {
  const { sports, selectedSportId, onSelected, onPinTap, renderPage, underStrip } = props;
  // Tab is told just whether pinning is possible, not given the callback, so a new onPinTap
  // function doesn't defeat its memo.
  const renderTab = useCallback(
    (sport: Sport, isSelected: boolean) => (
      <Tab sport={sport} isSelected={isSelected} canBePinned={onPinTap !== undefined} />
    ),
    [onPinTap],
  );
  // Two things must hold for a button: the parent handles pinning, and the sport has a pin state.
  // An isPinned of false still gives a button, to pin the sport; undefined means that this one
  // can't be pinned.
  const renderPin = (sport: Sport) =>
    onPinTap &&
    sport.isPinned !== undefined && <PinButton sport={sport} onTap={() => onPinTap(sport.id)} />;
  // Logged before the parent is told, and also if the tapped tab is already selected, should the
  // tab view report that.
  const select = (sportId: number) => {
    logAnalyticsEvent("dud_sport_category_click", { sport_id: sportId });
    onSelected(sportId);
  };
  return (
    <CustomSportTabView
      tabs={sports}
      selectedId={selectedSportId}
      onSelected={select}
      renderTab={renderTab}
      // Only the selected tab is wide enough for a button that can be tapped.
      renderButton={renderPin}
      renderPage={renderPage}
      underStrip={underStrip}
    />
  );
}

interface TabProps {
  readonly sport: SportTabItem;
  readonly isSelected: boolean;
  readonly canBePinned: boolean;
}

const Tab = memo(function Tab({ sport, isSelected, canBePinned }: TabProps) {
  // An undefined isPinned reads as false here, so the testID has just two pin states.
  const state = `(isSelected=${isSelected}, isPinned=${sport.isPinned === true})`;
  return (
    <SportTab
      testID={`CustomSportTabView_SportTab_${sport.name}_${state}`}
      title={sportTitle(sport)}
      count={sport.gamesCount}
      isSelected={isSelected}
      icon={
        <SportIcon
          sportId={sport.id}
          color={isSelected ? undefined : "iconSecondary"}
          isActive={isSelected}
        />
      }
      // The selected tab shows the pin button instead.
      corner={sport.isPinned && !(isSelected && canBePinned) ? <PinMark isPinned /> : undefined}
    />
  );
});

/**
 * A sport in the catalog gets its translated name. For others the name that came with the tab is
 * shown as it is.
 */
export function sportTitle({ id, name }: Pick<SportTabItem, "id" | "name">): string {
  const known = sportInfoFor(id).name;
  return known ? translate(known) : name;
}

interface PinProps {
  readonly sport: SportTabItem;
  readonly onTap: () => void;
}

/** Pins a sport before the others, or unpins it. */
function PinButton({ sport, onTap }: PinProps) {
  // The label says what a tap will do, while aria-pressed says how things are now. A pinned sport
  // is therefore labelled with the unpin text and marked as pressed.
  const isPinned = sport.isPinned === true;
  return (
    <CustomTapArea
      testID={`SportTab_Icon_${isPinned ? "pinActiveIcon" : "pinInactiveIcon"}`}
      label={translate(isPinned ? "SPORT.UNPIN" : "SPORT.PIN", { sport: sportTitle(sport) })}
      aria-pressed={isPinned}
      onTap={onTap}
      style={styles.pin}
    >
      <PinMark isPinned={isPinned} />
    </CustomTapArea>
  );
}

const PinMark = ({ isPinned }: { readonly isPinned: boolean }) => (
  <AppIcon
    name="pin"
    size={16}
    color={isPinned ? "textPrimary" : "iconSecondary"}
    isActive={isPinned}
  />
);

/**
 * The area for taps is 44 by 44, though the icon is only 16 wide. Aligned to the end with a
 * padding of 4, the icon stays in the corner while the area reaches inwards over the tab.
 */
const styles = StyleSheet.create({
  pin: {
    position: "absolute",
    top: 0,
    end: 0,
    width: 44,
    height: 44,
    padding: 4,
    alignItems: "flex-end",
  },
});
