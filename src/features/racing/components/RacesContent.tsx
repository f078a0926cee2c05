import type { ReactNode } from "react";
import { translate } from "@/core/localization/translate";
import type { GameListSubscription } from "@/core/sport/GameListSubscription";
import { useNotifier } from "@/core/state/useNotifier";
import { PageContent } from "@/ui_kit/states/PageContent";
import { RacesSkeleton } from "./RacesSkeleton";

interface Props {
  readonly list: GameListSubscription;
  /** There are no races to show, for whatever reason. */
  readonly isEmpty: boolean;
  readonly children?: ReactNode;
}

/** Races of a list, or why there are none. */
export function RacesContent({ list, isEmpty, children }: Props) {
  const status = useNotifier(list, ({ status }) => status);
  return (
    <PageContent
      status={status}
      isEmpty={isEmpty}
      skeleton={<RacesSkeleton />}
      empty={{
        drawing: "track",
        title: translate("RACING.NO_RACES.TITLE"),
        text: translate("RACING.NO_RACES.TEXT"),
      }}
      errorTitle={translate("RACING.ERROR")}
      onRetry={() => list.refresh()}
    >
      {children}
    </PageContent>
  );
}
