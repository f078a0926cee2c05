import { siteConfig } from "@/core/config/siteConfig";

/** Where the statistics service keeps a team's shirt or emblem; nothing where the brand shows none. */
export function teamPicturePath(teamId: number, teamNumber: 1 | 2): string | undefined {
  const { showTeamLogo, showTeamTShort } = siteConfig().options;
  if (showTeamTShort) return `/images/sh/${Math.trunc(teamId / 500)}/${teamNumber}-${teamId}.png`;
  return showTeamLogo ? `/images/e/b/${Math.floor(teamId / 2000)}/${teamId}.png` : undefined;
}

export function competitionPicturePath(competitionId: number): string | undefined {
  if (!siteConfig().options.showCompetitionLogo) return undefined;
  return `/images/c/b/${Math.floor(competitionId / 2000)}/${competitionId}.png`;
}

/** The service sends pictures of these sizes, in bytes, when it has none. */
export function isEmptyPicture(path: string, size: number): boolean {
  if (path.startsWith("/images/sh/")) return size === 6425;
  return path.startsWith("/images/e/") && (size === 3200 || size === 2467);
}
