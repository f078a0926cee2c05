/*
 * Shows the player's free spins in two tabs, one for each list of the controller. The chosen tab
 * is kept by index, and its entry in `tabs` tells `FreeSpinList` which list to show and load.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useTabIndex } from "@/core/navigation/useTabIndex";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { TabbedPages } from "@/ui_kit/tabs/TabbedPages";
import { BonusesController } from "../../BonusesController";
import { FreeSpinList } from "../components/FreeSpinList";

/** Rounds of casino games that cost nothing. */
export const FreeSpinsPage = () => (
  <View style={styles.page}>
    <MainAppBar
      title={translate("BONUSES.TABS.FREESPINS")}
      actions={<AppBarAccountArea kind="casino" />}
    />
    <PlayersOnly>
      <Tabs />
    </PlayersOnly>
  </View>
);

/**
 * The order matters, since tabs are selected by index. `as const` keeps `list` as the two literal
 * types that `FreeSpinList` accepts; without it, they would widen to `string`.
 */
const tabs = [
  { id: 0, title: "BONUSES.FILTERS_PAGE.NEW", list: "unclaimed" },
  { id: 1, title: "BONUSES.FILTERS_PAGE.ACTIVATED", list: "activated" },
] as const;

type Tab = (typeof tabs)[number];

function Tabs() {
  const [index, select] = useTabIndex("freeSpinsScreenIndex", tabs.length);
  // Counts the whole list, not just what can be claimed: four entries of which two have a claim
  // button still give "(4)".
  const count = useController(BonusesController, (it) => it.freeSpins.unclaimed.value.length);
  return (
    <TabbedPages
      tabs={tabs}
      labelOf={({ title, list }) =>
        list === "unclaimed" && count > 0 ? `${translate(title)} (${count})` : translate(title)
      }
      index={index}
      onSelected={select}
      renderPage={renderPage}
    />
  );
}

const renderPage = ({ list }: Tab) => <FreeSpinList list={list} />;

const styles = StyleSheet.create({ page: { flex: 1 } });
