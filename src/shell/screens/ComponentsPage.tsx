import type { ComponentType } from "react";
import { ScrollView } from "react-native";
import type { PageProps } from "@/core/navigation/PageProps";
import { ButtonsGallery } from "@/ui_kit/gallery/ButtonsGallery";
import { ChoicesGallery } from "@/ui_kit/gallery/ChoicesGallery";
import { FieldsGallery } from "@/ui_kit/gallery/FieldsGallery";
import { IconsGallery } from "@/ui_kit/gallery/IconsGallery";
import { TabsGallery } from "@/ui_kit/gallery/TabsGallery";

const galleries: Readonly<Record<string, ComponentType>> = {
  buttons: ButtonsGallery,
  choices: ChoicesGallery,
  fields: FieldsGallery,
  icons: IconsGallery,
  tabs: TabsGallery,
};

/** Components in all their states, one group at a time. */
export function ComponentsPage({ arguments: { group } }: PageProps<"ComponentsPage">) {
  const Gallery = galleries[group];
  return <ScrollView contentContainerStyle={{ padding: 8 }}>{Gallery && <Gallery />}</ScrollView>;
}
