/*
 * Shows one group of the app's components in a scroll view, picked by the `group` in the page's
 * arguments. The galleries get no props, so each has to bring its own examples. All of them are
 * imported along with this page, whose own module `shellRoutes` loads on demand, and only outside
 * `prod`.
 */
import type { ComponentType } from "react";
import { ScrollView } from "react-native";
import type { PageProps } from "@/core/navigation/PageProps";
import { ScoreboardGallery } from "@/features/sport/components/ScoreboardGallery";
import { SwipeDeckGallery } from "@/features/sport/featured/components/SwipeDeckGallery";
import { AmountsGallery } from "@/ui_kit/gallery/AmountsGallery";
import { BadgesGallery } from "@/ui_kit/gallery/BadgesGallery";
import { ButtonsGallery } from "@/ui_kit/gallery/ButtonsGallery";
import { CarouselsGallery } from "@/ui_kit/gallery/CarouselsGallery";
import { ChoicesGallery } from "@/ui_kit/gallery/ChoicesGallery";
import { DatesGallery } from "@/ui_kit/gallery/DatesGallery";
import { FieldsGallery } from "@/ui_kit/gallery/FieldsGallery";
import { FiltersGallery } from "@/ui_kit/gallery/FiltersGallery";
import { FootersGallery } from "@/ui_kit/gallery/FootersGallery";
import { FormsGallery } from "@/ui_kit/gallery/FormsGallery";
import { IconsGallery } from "@/ui_kit/gallery/IconsGallery";
import { LoadingGallery } from "@/ui_kit/gallery/LoadingGallery";
import { MessagesGallery } from "@/ui_kit/gallery/MessagesGallery";
import { OddsGallery } from "@/ui_kit/gallery/OddsGallery";
import { RowsGallery } from "@/ui_kit/gallery/RowsGallery";
import { ShapesGallery } from "@/ui_kit/gallery/ShapesGallery";
import { SkeletonsGallery } from "@/ui_kit/gallery/SkeletonsGallery";
import { SmallViewsGallery } from "@/ui_kit/gallery/SmallViewsGallery";
import { SportTabsGallery } from "@/ui_kit/gallery/SportTabsGallery";
import { StatesGallery } from "@/ui_kit/gallery/StatesGallery";
import { StatusesGallery } from "@/ui_kit/gallery/StatusesGallery";
import { TabsGallery } from "@/ui_kit/gallery/TabsGallery";

/**
 * The keys are the values that `group` can take, so a new gallery can't be reached until it's
 * listed here. As they're typed as plain strings, the compiler doesn't notice when a key is
 * renamed and a caller still passes the old one.
 */
const galleries: Readonly<Record<string, ComponentType>> = {
  amounts: AmountsGallery,
  badges: BadgesGallery,
  buttons: ButtonsGallery,
  carousels: CarouselsGallery,
  choices: ChoicesGallery,
  dates: DatesGallery,
  fields: FieldsGallery,
  filters: FiltersGallery,
  footers: FootersGallery,
  forms: FormsGallery,
  icons: IconsGallery,
  loading: LoadingGallery,
  messages: MessagesGallery,
  odds: OddsGallery,
  rows: RowsGallery,
  scoreboard: ScoreboardGallery,
  shapes: ShapesGallery,
  skeletons: SkeletonsGallery,
  smallViews: SmallViewsGallery,
  sportTabs: SportTabsGallery,
  states: StatesGallery,
  statuses: StatusesGallery,
  swipeDeck: SwipeDeckGallery,
  tabs: TabsGallery,
};

/** Components in all their states, one group at a time. */
export function ComponentsPage({ arguments: { group } }: PageProps<"ComponentsPage">) {
  // `tabs` gives `TabsGallery`, while a name that isn't listed, such as `tab`, gives undefined,
  // though the type doesn't say so. The check before `<Gallery />` then leaves the page empty;
  // without it, React would throw on an undefined component. The variable needs its capital
  // letter, as JSX takes a lower-case name for a built-in element.
  const Gallery = galleries[group];
  return <ScrollView contentContainerStyle={{ padding: 8 }}>{Gallery && <Gallery />}</ScrollView>;
}
