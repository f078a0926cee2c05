/*
 * Renders one line: icon, badge, title, then a counter such as "1/7" and a button in capitals. All
 * but the title are optional and depend on which props are given. The title takes the free width,
 * so the counter and button sit at the end. Nothing is stored here: the caller passes a new
 * `position` when another card becomes visible.
 */
import { StyleSheet, View } from "react-native";
import { currentLocale } from "@/core/localization/currentLocale";
import { translate } from "@/core/localization/translate";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppIcon, type IconName } from "../pictures/AppIcon";
import { AppText } from "../text/AppText";
import { useLeftToRight } from "../text/useLeftToRight";

interface Props {
  /**
   * Also a part of the default test ids, so these change with the title's wording unless `testIDs`
   * overrides them.
   */
  readonly title: string;
  readonly icon?: IconName;
  /**
   * Has an effect only together with `icon`.
   */
  readonly iconColor?: ColorRole;
  /** A word before the title, such as "New". */
  readonly badge?: string;
  /** The visible card's index, from 0, and the number of cards. */
  readonly position?: { readonly index: number; readonly count: number };
  readonly onViewAll?: () => void;
  /** Prefix of the test ids. */
  readonly name?: string;
  /** For parts whose test ids don't follow `name`. */
  readonly testIDs?: Partial<Readonly<Record<"title" | "index" | "count" | "viewAll", string>>>;
}

/**
 * The row has exactly this height whatever it contains. Its texts therefore stay on a limited
 * scale: they grow with the system's font size up to 1.2 times.
 */
export const sectionTitleHeight = 44;

/** The title of a section with pictures or cards. */
export function SectionTitle(props: Props) {
  const {
    title,
    icon,
    iconColor = "iconPrimary",
    badge,
    position,
    onViewAll,
    name,
    testIDs,
  } = props;
  const { badgeGreenFill, accentTintFill } = useAppTheme();
  // "1/7" in every language.
  const leftToRight = useLeftToRight();
  // A plain row is mirrored in right-to-left layouts, which would put "/7" before "1". Reversing
  // it there cancels the mirroring.
  const flexDirection = useIsRightToLeft() ? "row-reverse" : "row";
  // Without `name` there is no default id. With the name "home" and the title "Games", the title
  // gets "home_Games", the card's number "home_Games_Counter_current" and the button
  // "home_VIEW_ALL_BUTTON_(Games)".
  const idOf = (part: string) => name && `${name}_${part}`;
  // Without a button, the counter is last and gets a margin of 8 on top of the row's padding of 8,
  // so it ends 16 from the edge.
  return (
    <View style={styles.row}>
      {icon && <AppIcon name={icon} size={20} color={iconColor} />}
      {badge !== undefined && (
        <View style={[styles.badge, { backgroundColor: badgeGreenFill }]}>
          <AppText size="caption" weight={600} color="onBadge" maxFontSizeMultiplier={1.2}>
            {badge}
          </AppText>
        </View>
      )}
      <AppText
        size="title"
        weight={600}
        role="heading"
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        testID={testIDs?.title ?? idOf(title)}
        style={styles.title}
      >
        {title}
      </AppText>
      {position && (
        <View style={[{ flexDirection }, !onViewAll && styles.last]}>
          <AppText
            weight={600}
            maxFontSizeMultiplier={1.2}
            testID={testIDs?.index ?? idOf(`${title}_Counter_current`)}
          >
            {position.index + 1}
          </AppText>
          <AppText
            weight={600}
            color="textSecondary"
            maxFontSizeMultiplier={1.2}
            testID={testIDs?.count ?? idOf(`${title}_Counter_length`)}
          >
            {leftToRight(`/${position.count}`)}
          </AppText>
        </View>
      )}
      {onViewAll && (
        <CustomTapArea
          hitSlop={{ top: 10, bottom: 10 }}
          onTap={onViewAll}
          testID={testIDs?.viewAll ?? idOf(`VIEW_ALL_BUTTON_(${title})`)}
          style={[styles.all, { backgroundColor: accentTintFill }]}
        >
          <AppText size="caption" weight={600} color="accentText" maxFontSizeMultiplier={1.2}>
            {translate("TOP.VIEW_ALL_BUTTON").toLocaleUpperCase(currentLocale())}
          </AppText>
        </CustomTapArea>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: sectionTitleHeight,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingStart: 16,
    paddingEnd: 8,
  },
  badge: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 3 },
  title: { flex: 1 },
  // Texts keep more distance from the edge than buttons.
  last: { marginEnd: 8 },
  all: { paddingHorizontal: 8, paddingVertical: 4, borderRadius: 5 },
});
