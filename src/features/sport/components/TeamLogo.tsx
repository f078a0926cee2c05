import { memo } from "react";
import { Image } from "react-native";
import Svg, { Path } from "react-native-svg";
import { crestOf } from "./logos/crests";
import { teamPicturePath } from "./logos/picturePaths";
import { useStatisticsPicture } from "./logos/useStatisticsPicture";

interface Props {
  readonly teamId: number;
  /** Whether it plays at home or away: the shirts differ. */
  readonly teamNumber?: 1 | 2;
  readonly size?: number;
  /** Blurred, as an example in place of a real team. */
  readonly isBlurred?: boolean;
}

/** A team's emblem or shirt where the brand shows them, else a crest of our own. */
export const TeamLogo = memo(function TeamLogo({
  teamId,
  teamNumber = 1,
  size = 24,
  isBlurred = false,
}: Props) {
  const picture = useStatisticsPicture(teamPicturePath(teamId, teamNumber));
  if (!picture) return <TeamCrest teamId={teamId} size={size} />;
  const width = size - 2;
  return (
    <Image
      testID={`TeamLogo_${teamId}`}
      source={{ uri: picture }}
      resizeMode="cover"
      blurRadius={isBlurred ? 2.5 : 0}
      style={{ width, height: width, margin: 1, borderRadius: size / 2 }}
    />
  );
});

function TeamCrest({ teamId, size }: { readonly teamId: number; readonly size: number }) {
  const { outline, part, colors } = crestOf(teamId);
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 24 24">
      <Path d={outline} fill={colors[0]} />
      <Path d={part} fill={colors[1]} />
    </Svg>
  );
}
