import { translate } from "@/core/localization/translate";
import { allMarkets, type MarketGroupModel } from "@/core/sport/marketGroups";
import { TextTabs } from "@/ui_kit/tabs/TextTabs";

interface Props {
  readonly groups: readonly MarketGroupModel[];
  /** By the group's id: stands after its name, unless it's 0. */
  readonly counts: ReadonlyMap<number, number>;
  readonly selectedIndex: number;
  readonly onSelected: (index: number) => void;
}

/** The groups into which the backend sorts a game's markets. */
export const MarketGroupTabStrip = ({ groups, counts, ...choice }: Props) => (
  <TextTabs
    {...choice}
    tabs={groups.map((group) => ({
      key: group.id,
      label: marketGroupLabel(group),
      count: counts.get(group.id),
    }))}
  />
);

/** Two groups are ours, the backend has named all others. */
function marketGroupLabel({ name }: MarketGroupModel): string {
  if (name === allMarkets.name) return translate("SPORT.LINE_GAMES_HEAD.ALL_MARKETS");
  return name === "SPORT.OTHER_GROUP" ? translate(name) : name;
}
