/*
 * Draws one competition as a full-width list row with its logo, count and a chevron. Its props are
 * taken from CompetitionChip through a type-only import, so PopularCompetitions can swap one
 * component for the other without changing what it passes.
 */
import type { ComponentProps } from "react";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { ListRow } from "@/ui_kit/rows/ListRow";
import { RowValue } from "@/ui_kit/rows/RowValue";
import { CompetitionLogo } from "../../components/CompetitionLogo";
import type { CompetitionChip } from "./CompetitionChip";

/** A competition as a row, with its number of games. */
export function CompetitionLink({ competition, onTap }: ComponentProps<typeof CompetitionChip>) {
  const { id, name, gamesCount, region } = competition;
  return (
    <CustomTapArea onTap={() => onTap(competition)}>
      <ListRow
        title={name}
        leading={<CompetitionLogo competitionId={id} regionAlias={region.alias} />}
      >
        <RowValue text={String(gamesCount)} />
        <AppIcon name="chevronForward" size={12} color="iconSecondary" />
      </ListRow>
    </CustomTapArea>
  );
}
