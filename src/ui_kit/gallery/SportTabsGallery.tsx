/*
 * Shows a tab view with one page for each sport. The selected id is held here, goes into the view
 * and comes back through onSelected. The view calls renderTab with a sport and whether it is
 * selected, and renderPage with the sport alone.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { AppIcon, type IconName } from "../pictures/AppIcon";
import { CustomSportTabView } from "../tabs/CustomSportTabView";
import { SportTab } from "../tabs/SportTab";
import { AppText } from "../text/AppText";
import { GallerySection } from "./GallerySection";

/**
 * The view works with the id; name, icon and count matter only to the two render functions.
 */
interface Sport {
  readonly id: number;
  readonly name: string;
  readonly icon: IconName;
  readonly count: number;
}

/**
 * The order of this list isn't that of the ids: Ice hockey has id 2 but stands fourth.
 */
const sports: readonly Sport[] = [
  { id: 1, name: "Football", icon: "football", count: 42 },
  { id: 3, name: "Basketball", icon: "basketball", count: 17 },
  { id: 4, name: "Tennis", icon: "tennis", count: 68 },
  { id: 2, name: "Ice hockey", icon: "iceHockey", count: 9 },
  { id: 22, name: "Darts", icon: "darts", count: 3 },
  { id: 19, name: "Cricket", icon: "cricket", count: 5 },
];

/** Tabs with pages that can be swiped. */
export function SportTabsGallery() {
  // An id, not a position, so it has to be one that occurs in the list; 1 is Football.
  const [sport, setSport] = useState(1);
  return (
    <GallerySection title="Sport tabs">
      <View style={styles.frame}>
        <CustomSportTabView
          tabs={sports}
          selectedId={sport}
          onSelected={setSport}
          renderTab={({ name, icon, count }, isSelected) => (
            <SportTab
              title={name}
              icon={<AppIcon name={icon} color={isSelected ? "positiveIcon" : "iconSecondary"} />}
              count={count}
              isSelected={isSelected}
            />
          )}
          renderPage={({ name }) => <AppText style={styles.page}>{name}</AppText>}
        />
      </View>
    </GallerySection>
  );
}

/**
 * A fixed height keeps tabs and page within 160, whichever sport is selected.
 */
const styles = StyleSheet.create({
  frame: { height: 160 },
  page: { padding: 16 },
});
