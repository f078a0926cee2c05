/*
 * Draws the line above the cards: the current kind of bet at the start and the settings icon at
 * the end for logged in players. A tap on the kind runs `changeTab`, which waits for a choice on a
 * sheet and hands it to `cards.selectTab`. The new `tabState` then comes back through the
 * notifier.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openPage, openSheet } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { BetslipController } from "../../BetslipController";
import type { BetslipCards } from "../../cards/BetslipCards";
import { couponTabTitles } from "../../cards/couponTabTitles";

/** The tabs with kinds of bets, and a button for the bet settings. */
export function CouponHeaderBar() {
  const { cards, edited } = useController(BetslipController);
  const isLoggedIn = useController(BetslipController, ({ context }) => context.isLoggedIn);
  const { selected, items } = useNotifier(cards, ({ tabState }) => tabState);
  const isEditing = useNotifier(edited, ({ state }) => state !== undefined);
  const { surface: backgroundColor } = useAppTheme();
  const text = translate(couponTabTitles[selected.tab]);
  // Shared by both branches below: plain text while a placed bet is edited, so its kind can't be
  // switched, and a tappable choice otherwise. With a single item and no editing, no title is
  // shown.
  const title = (
    <AppText
      weight={600}
      maxFontSizeMultiplier={1.2}
      testID={`CouponSettingsHeaderWidget_Text_${text}`}
    >
      {text}
    </AppText>
  );
  return (
    <View style={[styles.bar, { backgroundColor }]}>
      {isEditing
        ? title
        : items.length > 1 && (
            <CustomTapArea hitSlop={hitSlop} onTap={() => changeTab(cards)} style={styles.choice}>
              {title}
              <AppIcon name="chevronDown" size={12} />
            </CustomTapArea>
          )}
      <View style={styles.gap} />
      {isLoggedIn && <CouponSettingsIcon />}
    </View>
  );
}

/**
 * Reads `tabState` at the time of the tap and keeps that `items` array over the wait. The chosen
 * index thus refers to the options that were shown, even if the tabs change meanwhile. `indexOf`
 * compares by identity, so `selected` has to be one of the objects in `items`.
 */
async function changeTab(cards: BetslipCards) {
  const { selected, items } = cards.tabState;
  const chosen = await openSheet("SelectPage", {
    title: translate("COUPON.CHANGE_DUD_TYPE_PAGE.TITLE"),
    options: items.map(({ tab }) => translate(couponTabTitles[tab])),
    selected: items.indexOf(selected),
    confirmText: translate("COUPON.CHANGE_DUD_TYPE_PAGE.CONFIRM_BUTTON"),
  });
  // Compared with undefined because 0 is a valid choice, the first tab. Without a choice the tab
  // stays as it is.
  const item = chosen === undefined ? undefined : items[chosen];
  if (item) cards.selectTab(item);
}

const CouponSettingsIcon = () => (
  <CustomTapArea
    label={translate("COUPON.SETTINGS")}
    hitSlop={hitSlop}
    onTap={() => openPage("CouponSettingsPage")}
    testID="CouponSettingsIcon_IconButton_AppIcons.settings"
  >
    <AppIcon name="filter" size={20} color="iconSecondary" />
  </CustomTapArea>
);

/**
 * Adds 6 above and below, so the settings icon of 20 can be tapped over the full bar height of 32.
 */
const hitSlop = { top: 6, bottom: 6, left: 16, right: 16 };

const styles = StyleSheet.create({
  bar: { height: 32, flexDirection: "row", alignItems: "center", paddingHorizontal: 16 },
  choice: { flexDirection: "row", alignItems: "center", gap: 8 },
  gap: { flex: 1 },
});
