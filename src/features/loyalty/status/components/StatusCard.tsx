/*
 * Shows the current level as a picture inside a progress ring, with text about it alongside. The
 * site's `version.old` switch picks between two forms: the older one states the points from which
 * the level starts, the other tells how many are missing for the next level and adds the usage
 * period and an explanation. The points come in through `info`, whereas the next level is read
 * from the controller.
 */
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { translateWith } from "@/core/localization/translateWith";
import { useController } from "@/core/state/useController";
import { InfoMark } from "@/ui_kit/rows/InfoMark";
import { AppText } from "@/ui_kit/text/AppText";
import { LevelPicture } from "../../components/LevelPicture";
import { formatMissingPoints, formatPoints } from "../../formatPoints";
import { LoyaltyController } from "../../LoyaltyController";
import type { LoyaltyInfo } from "../../LoyaltyInfo";
import type { LoyaltyStatusLevel } from "../../LoyaltyStatusLevel";
import { StatusRing } from "./StatusRing";

interface Props {
  readonly info: LoyaltyInfo;
  readonly level: LoyaltyStatusLevel;
}

const textOf = (name: string, values?: Record<string, string>) =>
  translate(`LOYALTY_PROGRAM.${name}`, values);

/** The player's status, with the points that it requires, or those missing for the next one. */
export function StatusCard({ info, level }: Props) {
  const isOld = siteConfig().features.bonuses.loyaltyProgram.version.old;
  const title = translate(level.title);
  // The ring shows `lastEarnedPoints` as a share of `maxPoint`: 50 of 200 fills 0.25 of it. A
  // `maxPoint` of 0 gives an empty ring instead of a division by zero, and StatusRing caps a share
  // above 1.
  const { lastEarnedPoints, pointUsagePeriod } = info;
  return (
    <View style={styles.card}>
      <StatusRing share={level.maxPoint > 0 ? lastEarnedPoints.toNumber() / level.maxPoint : 0}>
        <LevelPicture level={level} size={48} />
      </StatusRing>
      <View style={styles.texts}>
        <AppText size="display" weight={700} role="heading">
          {title}
        </AppText>
        {isOld ? (
          <AppText>{`${formatPoints(level.minPoint)}+ ${textOf("MON")}`}</AppText>
        ) : (
          <WayToNext info={info} />
        )}
        {!isOld && pointUsagePeriod > 0 && (
          <AppText size="small" color="textSecondary">
            {textOf("PERIOD", { period: String(pointUsagePeriod) })}
          </AppText>
        )}
      </View>
      {!isOld && <InfoMark about={title} text={textOf("INFORMATION.STATUS")} />}
    </View>
  );
}

function WayToNext({ info }: Pick<Props, "info">) {
  // Without a next level there is nothing to count towards, so the text for the highest status
  // stands instead. This component is rendered in the newer form alone, and so the older one
  // doesn't subscribe to this value.
  const next = useController(LoyaltyController, (it) => it.nextLevel);
  if (!next) return <AppText weight={500}>{textOf("HIGHEST_STATUS")}</AppText>;
  const points = formatMissingPoints(info.lastEarnedPoints, next.minPoint);
  return (
    <AppText weight={500}>
      {translateWith("LOYALTY_PROGRAM.NEXT_STATUS", { points, status: translate(next.title) })}
    </AppText>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 16, padding: 16 },
  texts: { flex: 1 },
});
