import { translate } from "@/core/localization/translate";
import { EmptyStateView } from "@/ui_kit/EmptyStateView";

interface Props {
  /** What to do next, where it isn't to look among the upcoming games. */
  readonly text?: string;
}

export function EmptyGamesList({ text = translate("SPORT.EMPTY_LIST_GAME.SUBTITLE") }: Props) {
  return (
    <EmptyStateView drawing="pitch" title={translate("SPORT.EMPTY_LIST_GAME.TITLE")} text={text} />
  );
}
