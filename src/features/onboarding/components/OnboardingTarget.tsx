import { type ReactNode, useEffect, useRef } from "react";
import { View } from "react-native";
import { useViewVisibility } from "@/core/navigation/ViewVisibility";
import { addOnboardingTarget, type OnboardingTargetId, type Place } from "../onboardingTargets";
import { useTourPage } from "./OnboardingPageWrapper";

interface Props {
  readonly id: OnboardingTargetId;
  readonly children: ReactNode;
}

/**
 * A part of the page that the tour can explain. On pages without the tour, it only renders its children.
 */
export function OnboardingTarget({ id, children }: Props) {
  const page = useTourPage();
  const visibility = useViewVisibility();
  const view = useRef<View>(null);

  useEffect(() => {
    if (!page) return;
    const measure = async () => {
      if (!visibility.isShown) return undefined;
      const place = await findPlace(view.current);
      const frame = page.content && (await findPlace(page.content.current));
      return place && findSeenPart(place, frame);
    };
    return addOnboardingTarget(id, { measure });
  }, [id, page, visibility]);

  if (!page) return children;
  return (
    <View ref={view} collapsable={false}>
      {children}
    </View>
  );
}

const findPlace = (view: View | null) =>
  new Promise<Place | undefined>((resolve) => {
    if (!view) return resolve(undefined);
    view.measureInWindow((left, top, width, height) => resolve({ left, top, width, height }));
  });

/** The visible part of an element; `undefined` if more than half of it has been scrolled away. */
function findSeenPart(place: Place, frame?: Place): Place | undefined {
  const top = Math.max(place.top, frame?.top ?? 0);
  const end = frame ? frame.top + frame.height : Number.POSITIVE_INFINITY;
  const height = Math.min(place.top + place.height, end) - top;
  const isSeen = place.width > 0 && height > 0 && height >= place.height / 2;
  return isSeen ? { ...place, top, height } : undefined;
}
