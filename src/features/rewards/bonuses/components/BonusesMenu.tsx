/*
 * Filters the table of rows by the site's settings and draws a link for each row that is left. A
 * row brings its own way to open its page and, for some, a function that counts its bonuses.
 */
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { LinkRow } from "@/ui_kit/rows/LinkRow";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { BonusesController } from "../../BonusesController";
import { type BonusesPageRow, bonusesPageRows } from "./bonusesPageRows";
import { emptyBonuses } from "./emptyBonuses";

/** A menu of all kinds of bonuses on this site. */
export function BonusesMenu() {
  const site = siteConfig().features.bonuses;
  const rows = bonusesPageRows.filter(({ isShown }) => isShown(site));
  // `every` is true for an empty array, so a site without rows gets the empty state, too.
  return (
    <>
      {rows.map((row) => (
        <MenuRow key={row.title} row={row} />
      ))}
      {rows.every(({ isCollection }) => isCollection) && (
        <EmptyStateView {...emptyBonuses("BONUSES_PAGE")} />
      )}
    </>
  );
}

const noCount = () => 0;

/**
 * A component of its own, since a hook can't be called in a loop over a changing number of rows.
 */
function MenuRow({ row }: { readonly row: BonusesPageRow }) {
  const { icon, title, opens, countOf = noCount } = row;
  return (
    <LinkRow
      icon={icon}
      title={translate(title)}
      count={useController(BonusesController, countOf)}
      onTap={opens}
    />
  );
}
