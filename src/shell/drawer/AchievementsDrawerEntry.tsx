/*
 * Shows the achievements' row, an empty space of its size, or nothing, depending on what the
 * controller has loaded. The site's switch is checked first, in a component of its own, so that
 * `Entry` and its hooks don't run at all where the feature is off. A tap records the screen view
 * and then opens the page.
 */
import { StyleSheet, View } from "react-native";
import { isLoadPending } from "@/core/backend/LoadStatus";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { AchievementsController } from "@/features/achievements/AchievementsController";
import { trackAchievementsScreenView } from "@/features/achievements/achievementEvents";
import { AchievementsCounter } from "@/features/achievements/components/AchievementsCounter";
import { ListButtonLeftMenu } from "./ListButtonLeftMenu";

/** The menu's entry for the achievements, for players who have some. */
export const AchievementsDrawerEntry = () => siteConfig().features.achievements && <Entry />;

function Entry() {
  const isEmpty = useController(AchievementsController, (it) => it.achievements.length === 0);
  const isComing = useController(AchievementsController, (it) => isLoadPending(it.status));
  // The row draws a badge only for counts above 0, so nothing shows when no item waits.
  const waiting = useController(AchievementsController, (it) => it.attentionItems.length);
  // Reserves the entry's room while it loads. Otherwise it would push the entries below it down.
  if (isEmpty) return isComing && <View style={styles.room} />;
  const open = () => {
    trackAchievementsScreenView();
    openPage("AchievementsPage");
  };
  return (
    <ListButtonLeftMenu
      testID="ListButtonLeftMenu_LEFT_DRAWER.ACHIEVEMENTS"
      icon="medal"
      title={translate("LEFT_DRAWER.ACHIEVEMENTS")}
      badge={waiting}
      detail={<AchievementsCounter size="small" />}
      onTap={open}
    />
  );
}

/**
 * The same height as a row of `ListButtonLeftMenu`, so the entries below stay put when the row
 * replaces the space.
 */
const styles = StyleSheet.create({ room: { height: 44 } });
