/*
 * Looks up an icon for a game by its id and draws it, or a muted casino symbol as long as there is
 * none to draw. A load error goes to the parent through `onError`; once the icon's source is
 * listed in `failed`, the symbol takes its place.
 */
import { useEffect, useState } from "react";
import { useController } from "@/core/state/useController";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { CoverPicture } from "@/ui_kit/pictures/CoverPicture";
import { CmsGameIconCache } from "../catalog/CmsGameIconCache";

interface Props {
  readonly gameId: string;
  /** The pictures that didn't load. */
  readonly failed: readonly string[];
  readonly onError: (source: string) => void;
}

/** The classic icon of a game whose own pictures are missing. */
export function GameIcon({ gameId, failed, onError }: Props) {
  const cache = useController(CmsGameIconCache);
  const [found, setFound] = useState<{ readonly gameId: string; readonly icon?: string }>();
  useEffect(() => {
    // Cleared by the cleanup, so that a slow answer for an earlier id can't overwrite a newer one.
    let isWanted = true;
    cache.lookup(gameId).then((icon) => {
      if (isWanted) setFound({ gameId, icon });
    });
    return () => {
      isWanted = false;
    };
  }, [cache, gameId]);
  // The id is stored with the icon because state outlives a change of props: when `gameId` goes
  // from "1" to "2", the icon of "1" is dropped in that very render, before the lookup for "2"
  // answers.
  const icon = found?.gameId === gameId ? found.icon : undefined;
  if (icon === undefined || failed.includes(icon)) return <NoPicture />;
  return <CoverPicture source={icon} onError={() => onError(icon)} />;
}

export const NoPicture = () => <AppIcon name="casino" size={40} color="mutedBorder" />;
