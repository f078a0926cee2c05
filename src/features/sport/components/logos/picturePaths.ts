import { siteConfig } from "@/core/config/siteConfig";

/**
 * The path of a team's shirt or emblem on the statistics service; `undefined` if the brand doesn't show
 * them.
 */
export function teamPicturePath(teamId: number, teamNumber: 1 | 2): string | undefined {
  const { showTeamLogo, showTeamTShort } = siteConfig().options;
  if (showTeamTShort) return `/images/sh/${Math.trunc(teamId / 500)}/${teamNumber}-${teamId}.png`;
  return showTeamLogo ? `/images/e/b/${Math.floor(teamId / 2000)}/${teamId}.png` : undefined;
}

export function competitionPicturePath(competitionId: number): string | undefined {
  if (!siteConfig().options.showCompetitionLogo) return undefined;
  return `/images/c/b/${Math.floor(competitionId / 2000)}/${competitionId}.png`;
}

/** Recognises the placeholder that the service sends if it has no picture, by its size in bytes. */
export function isEmptyPicture(path: string, size: number): boolean {
  if (path.startsWith("/images/sh/")) return size === 6425;
  return path.startsWith("/images/e/") && (size === 3200 || size === 2467);
}
