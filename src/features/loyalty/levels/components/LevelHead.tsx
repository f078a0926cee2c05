/*
 * Shows the head of the loyalty page: the picture and name of the player's level, the way to the
 * next level, buttons for the shop and the exchange of points, and the progress within the group.
 * The level's id and the groups come from the controller, while the points and the backend's
 * levels come in through info. The two sources can disagree, so each part copes with a level that
 * it can't find.
 */
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { findLoyaltyGroup } from "@/core/content/fetchLoyaltyGroups";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { SmallButton } from "@/ui_kit/buttons/SmallButton";
import { InfoMark } from "@/ui_kit/rows/InfoMark";
import { AppText } from "@/ui_kit/text/AppText";
import { LevelPicture } from "../../components/LevelPicture";
import { formatMissingPoints } from "../../formatPoints";
import { LoyaltyBenefitsController } from "../../LoyaltyBenefitsController";
import type { ExtendedLoyaltyInfo } from "../ExtendedLoyaltyInfo";
import { findNearestGroup } from "../findNearestGroup";
import { GroupProgress } from "./GroupProgress";
import { groupPicture } from "./groupPicture";
import { useLevelName } from "./useLevelName";

interface Props {
  readonly info: ExtendedLoyaltyInfo;
  /** Where the player came to the page from. */
  readonly place: string;
}

const textOf = (name: string, values?: Record<string, string>) =>
  translate(`LOYALTY_V2.${name}`, values);

/** The player's level, and how far the next one is. */
export function LevelHead({ info, place }: Props) {
  const levelId = useController(LoyaltyBenefitsController, (it) => it.levelId);
  const groups = useController(LoyaltyBenefitsController, (it) => it.groups.value);
  // Without settings the optional chain gives undefined, which the comparison with true turns into
  // false: the shop button appears only once the settings enable it.
  const hasShop = useController(
    CmsSettingsService,
    ({ settings }) => settings?.casino.enableExchangeShopInLoyalty === true,
  );
  // The picture takes the nearest group, the progress only the one that findLoyaltyGroup finds for
  // the level. A level outside the groups may thus still get a picture, but no progress between
  // limits that aren't its own.
  const nearest = findNearestGroup(groups, levelId);
  const group = findLoyaltyGroup(groups, levelId);
  const title = useLevelName(levelId);
  // This switch covers both buttons, so the shop is hidden without it even if the settings enable
  // it.
  const isExchangeable = siteConfig().features.bonuses.loyaltyProgram.exchangeButton;
  return (
    <View style={styles.head}>
      <View style={styles.level}>
        {nearest && (
          <View testID="LoyaltyV2Page_Image.network">
            <LevelPicture level={groupPicture(nearest)} size={72} />
          </View>
        )}
        <View style={styles.texts}>
          {title !== undefined && (
            <AppText size="display" weight={700} role="heading" testID="LoyaltyV2Page_loyaltyLevel">
              {title}
            </AppText>
          )}
          <WayToNext info={info} levelId={levelId} />
          {isExchangeable && (
            <View style={styles.buttons}>
              {hasShop && (
                <SmallButton
                  text={textOf("SHOP")}
                  onTap={() => openPage("LoyaltyMarketplacePage", { place })}
                />
              )}
              <SmallButton
                text={translate("LOYALTY_PROGRAM.BUTTON.EXCHANGE")}
                onTap={() => openPage("LoyaltyExchangePointsPage")}
              />
            </View>
          )}
        </View>
      </View>
      <GroupProgress
        groups={groups}
        group={group}
        points={info.lastEarnedPoints}
        isHighest={!findNextLevel(info, levelId)}
      />
    </View>
  );
}

/**
 * Ends in one of three texts. With a next level it's the missing points and that level's name;
 * without one it's HIGHEST if the backend's list holds the player's level, and UNKNOWN if it
 * doesn't. With levels 1, 2 and 3, level 2 leads to 3, level 3 is HIGHEST and level 9 is UNKNOWN.
 */
function WayToNext({ info, levelId }: Pick<Props, "info"> & { readonly levelId: number }) {
  // "Above" means a greater id, not more points. The list may come in any order: the filter makes
  // a new array and the sort works on that, so info.levels stays as it was. If nothing is above,
  // the result is undefined.
  const next = findNextLevel(info, levelId);
  // A hook has to run on each render, so the name is asked for even without a next level; the
  // empty string then goes unused.
  const name = useLevelName(next?.id) ?? "";
  const isKnown = info.levels.some(({ id }) => id === levelId);
  return (
    <View style={styles.way}>
      <AppText weight={500} style={styles.wayText} testID="LoyaltyV2Page_LOYALTY_V2.XP_STRING">
        {next
          ? textOf("XP_STRING", {
              calculateXP: formatMissingPoints(info.lastEarnedPoints, next.minPoint),
              name,
            })
          : textOf(isKnown ? "HIGHEST" : "UNKNOWN")}
      </AppText>
      <InfoMark
        about="XP"
        title={textOf("INFO_HOW_TO_GET_XP.TITLE")}
        text={textOf("INFO_HOW_TO_GET_XP.SUBTITLE")}
        testID="LoyaltyV2Page_AppIcons.information"
      />
    </View>
  );
}

/** The lowest level above the player's. */
const findNextLevel = ({ levels }: ExtendedLoyaltyInfo, levelId: number) =>
  levels.filter(({ id }) => id > levelId).sort((one, other) => one.id - other.id)[0];

const styles = StyleSheet.create({
  head: { gap: 12, padding: 16 },
  level: { flexDirection: "row", alignItems: "center", gap: 16 },
  texts: { flex: 1 },
  buttons: { flexDirection: "row", flexWrap: "wrap", gap: 8, paddingTop: 8 },
  way: { flexDirection: "row", alignItems: "center", gap: 8 },
  wayText: { flexShrink: 1 },
});
