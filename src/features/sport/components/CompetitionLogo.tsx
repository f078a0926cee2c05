import { memo } from "react";
import { Image, StyleSheet, View } from "react-native";
import { competitionPicturePath } from "./logos/picturePaths";
import { useStatisticsPicture } from "./logos/useStatisticsPicture";
import { RegionMark } from "./RegionMark";

interface Props {
  readonly competitionId: number;
  /** The region whose flag or initial replaces a missing logo. Without it, nothing is shown then. */
  readonly regionAlias?: string;
  readonly size?: number;
  readonly testID?: string;
}

/** A competition's logo, if the brand shows logos; otherwise the flag or initial of its region. */
export const CompetitionLogo = memo(function CompetitionLogo(props: Props) {
  const { competitionId, regionAlias, size = 20 } = props;
  const { testID = `CompetitionLogo_${competitionId}` } = props;
  const picture = useStatisticsPicture(competitionPicturePath(competitionId));
  const frame = { width: size, height: size };
  if (picture)
    return <Image testID={testID} source={{ uri: picture }} resizeMode="contain" style={frame} />;
  if (regionAlias === undefined) return null;
  return (
    <View testID={testID} style={[styles.mark, frame]}>
      <RegionMark alias={regionAlias} />
    </View>
  );
});

const styles = StyleSheet.create({
  mark: { alignItems: "center", justifyContent: "center" },
});
