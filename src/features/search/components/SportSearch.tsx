import { View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { GamesBySport } from "@/features/sport/components/GamesBySport";
import type { PopularCompetitionRow } from "@/features/sport/featured/PopularCompetitionRows";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { SearchedText } from "@/ui_kit/text/SearchedText";
import type { SearchController } from "../SearchController";
import { SearchSuggestions } from "./SearchSuggestions";

interface Props {
  readonly search: SearchController;
  /** Called when the player picks one of the suggested competitions. */
  readonly onPick: (competition: PopularCompetitionRow) => void;
}

/** The games that the player searches for, and suggestions until they do. */
export function SportSearch({ search, onPick }: Props) {
  const query = useNotifier(search, ({ query }) => query);
  const isMissed = useNotifier(
    search,
    ({ status, games }) => status === "loaded" && games.length === 0,
  );
  if (query === "") return <SearchSuggestions onPick={onPick} />;
  if (isMissed) {
    return (
      // Keeps the message at the top, clear of the keyboard.
      <View>
        <EmptyStateView
          drawing="magnifier"
          title={translate("SEARCH.SPORT_SEARCH.NO_RESULTS")}
          text={translate("SEARCH.SPORT_SEARCH.NO_RESULTS_TEXT")}
        />
      </View>
    );
  }
  return (
    <SearchedText value={query}>
      <GamesBySport
        list={search}
        namesCompetitions
        source="search_sport"
        errorTitle={translate("SEARCH.SPORT_SEARCH.ERROR")}
      />
    </SearchedText>
  );
}
