/*
 * Shows a count as "done/total", with the total in a paler colour. `AchievementsCounter` feeds it
 * from the controller, while other components can pass numbers or formatted strings of their own.
 */
import { useController } from "@/core/state/useController";
import type { TextSize } from "@/core/theme/typography";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { AchievementsController } from "../AchievementsController";

interface Props {
  readonly size?: TextSize;
}

/** How many achievements the player has unlocked, and how many there are. */
export function AchievementsCounter({ size }: Props) {
  const completed = useController(AchievementsController, (it) => it.completedItems.length);
  const total = useController(AchievementsController, (it) => it.achievements.length);
  return <ProgressCount done={completed} total={total} size={size} />;
}

interface CountProps extends Props {
  readonly done: number | string;
  readonly total: number | string;
}

export function ProgressCount({ done, total, size = "title" }: CountProps) {
  const text = useLeftToRight()(`${done}/${total}`);
  // Searched for in the finished text, not worked out from the length of `done`, because
  // `useLeftToRight` may have changed the text. "3/12" is split into "3" and "/12", so the slash
  // takes the paler colour.
  const end = text.indexOf("/");
  return (
    <AppText size={size} weight={600} maxFontSizeMultiplier={1.2}>
      {text.slice(0, end)}
      <AppText size={size} color="textSecondary">
        {text.slice(end)}
      </AppText>
    </AppText>
  );
}
