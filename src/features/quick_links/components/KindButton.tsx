/*
 * Draws one chapter button and, on a tap, reports the click and opens the chapter, behind the
 * login where the kind asks for it. An empty title and a missing one differ here: the missing one
 * is replaced by the kind's translated title, the empty one stays empty and the usual title
 * becomes the label.
 */
import { trackCmsMenuClick } from "@/core/analytics/contentEvents";
import type { CmsBadge } from "@/core/content/CmsBadge";
import {
  acquireNavigationDebounce,
  releaseNavigationDebounce,
} from "@/core/links/navigationDebounce";
import { translate } from "@/core/localization/translate";
import { requireLogin } from "@/core/navigation/requireLogin";
import { ChapterButton } from "@/ui_kit/buttons/ChapterButton";
import type { ChapterKind, ChapterTap } from "./ChapterKind";

interface Props extends Omit<ChapterTap, "value"> {
  readonly kind: ChapterKind;
  readonly value?: string;
  readonly badges?: readonly CmsBadge[];
}

/** A button of a kind that the app knows. */
export function KindButton({ kind, badges, place, title, value = "", children }: Props) {
  const usualTitle = translate(kind.title);
  return (
    <ChapterButton
      title={title ?? usualTitle}
      icon={kind.icon}
      badges={badges}
      onTap={() => openChapter(kind, { place, title: title || undefined, value, children })}
      label={title === "" ? usualTitle : undefined}
    />
  );
}

function openChapter(kind: ChapterKind, tap: ChapterTap) {
  if (!acquireNavigationDebounce()) return;
  // Counted before the login check, so a guest's tap counts too. A kind without a type is reported
  // by its value.
  trackCmsMenuClick(tap.place, kind.type ?? tap.value);
  if (kind.isForPlayers) requireLogin(() => kind.open(tap), tap.place);
  else kind.open(tap);
  releaseNavigationDebounce();
}
