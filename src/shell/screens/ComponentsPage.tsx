import type { ComponentType } from "react";
import { ScrollView } from "react-native";
import type { PageProps } from "@/core/navigation/PageProps";
import { ScoreboardGallery } from "@/features/sport/components/ScoreboardGallery";
import { BadgesGallery } from "@/ui_kit/gallery/BadgesGallery";
import { ButtonsGallery } from "@/ui_kit/gallery/ButtonsGallery";
import { ChoicesGallery } from "@/ui_kit/gallery/ChoicesGallery";
import { FieldsGallery } from "@/ui_kit/gallery/FieldsGallery";
import { IconsGallery } from "@/ui_kit/gallery/IconsGallery";
import { MessagesGallery } from "@/ui_kit/gallery/MessagesGallery";
import { OddsGallery } from "@/ui_kit/gallery/OddsGallery";
import { SkeletonsGallery } from "@/ui_kit/gallery/SkeletonsGallery";
import { SmallViewsGallery } from "@/ui_kit/gallery/SmallViewsGallery";
import { SportTabsGallery } from "@/ui_kit/gallery/SportTabsGallery";
import { StatesGallery } from "@/ui_kit/gallery/StatesGallery";
import { TabsGallery } from "@/ui_kit/gallery/TabsGallery";

const galleries: Readonly<Record<string, ComponentType>> = {
  badges: BadgesGallery,
  buttons: ButtonsGallery,
  choices: ChoicesGallery,
  fields: FieldsGallery,
  icons: IconsGallery,
  messages: MessagesGallery,
  odds: OddsGallery,
  scoreboard: ScoreboardGallery,
  skeletons: SkeletonsGallery,
  smallViews: SmallViewsGallery,
  sportTabs: SportTabsGallery,
  states: StatesGallery,
  tabs: TabsGallery,
};

/** Components in all their states, one group at a time. */
export function ComponentsPage({ arguments: { group } }: PageProps<"ComponentsPage">) {
  const Gallery = galleries[group];
  return <ScrollView contentContainerStyle={{ padding: 8 }}>{Gallery && <Gallery />}</ScrollView>;
}
