import { translate } from "@/core/localization/translate";
import { EmptyStateView } from "@/ui_kit/EmptyStateView";

interface Props {
  readonly testID: string;
  /** What to do next, where it isn't to look among the upcoming games. */
  readonly text?: string;
}

export function EmptyGamesList(props: Props) {
  const { testID, text = translate("SPORT.EMPTY_LIST_GAME.SUBTITLE") } = props;
  return (
    <EmptyStateView
      testID={testID}
      drawing="pitch"
      title={translate("SPORT.EMPTY_LIST_GAME.TITLE")}
      text={text}
    />
  );
}
