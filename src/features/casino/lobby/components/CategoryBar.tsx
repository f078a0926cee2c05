/*
 * Renders the tabs of a lobby beside a button for its providers, and holds no state itself. A tap
 * goes to the controller's `selectTab`, which stores the choice in the navigation values. The
 * controller follows that value, and its new `selected` comes back through the hook to move the
 * highlight. Tabs selected by a swipe or a link take the same path, so the bar needs no special
 * case for them.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import type { CasinoLobby } from "@/core/navigation/pages";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { DeferredMount } from "@/ui_kit/lists/DeferredMount";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { TextTabBarButton } from "@/ui_kit/tabs/TextTabBarButton";
import { lobbyTypes } from "./lobbyTypes";

interface Props {
  readonly lobby: CasinoLobby;
}

/** The categories of a lobby as tabs, and a button that opens its providers. */
export function CategoryBar({ lobby }: Props) {
  const colors = useAppTheme();
  const controller = useController(lobbyTypes[lobby]);
  const categories = useController(lobbyTypes[lobby], ({ categories }) => categories);
  // The hooks have to stay above the early return, since React needs the same ones in each render.
  const selected = useController(lobbyTypes[lobby], ({ selected }) => selected);
  // Reserves the space until the categories have loaded.
  if (categories.length === 0) return <View style={styles.bar} />;
  // `indexOf` compares by identity, which works because the controller takes `selected` from this
  // very list. A copy with the same id would give -1.
  const tabs = {
    selectedIndex: categories.indexOf(selected),
    onTap: controller.selectTab,
    isScrollable: true,
  };
  // The button sits outside the scrollable tabs, so it stays in place while they scroll.
  return (
    <View style={[styles.bar, { backgroundColor: colors.pageBackground }]}>
      <View style={[styles.start, { borderColor: colors.divider }]}>
        <CustomTapArea
          label={translate("CASINO.TABS.PROVIDERS")}
          hitSlop={8}
          onTap={() => openPage("CasinoProvidersPage", { lobby })}
          testID="CasinoSliverTabBarWidget_Icon_AppIcons.filter"
          style={[styles.filter, { backgroundColor: colors.chipFill }]}
        >
          <AppIcon name="filter" size={20} color="iconPrimary" />
        </CustomTapArea>
      </View>
      <View style={styles.tabs}>
        <DeferredMount isUrgent>
          {lobby === "slots" ? (
            <TextTabBarButton {...tabs} slotsCategories={categories} />
          ) : (
            <TextTabBarButton {...tabs} liveCasinoCategories={categories} />
          )}
        </DeferredMount>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 57, flexDirection: "row" },
  start: { justifyContent: "center", paddingStart: 8, borderBottomWidth: 1 },
  filter: {
    width: 42,
    height: 42,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 5,
  },
  tabs: { flex: 1 },
});
