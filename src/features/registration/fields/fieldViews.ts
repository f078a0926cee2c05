import type { ComponentType } from "react";
import type { RegistrationFieldType } from "@/core/forms/fieldEntries";
import type { FieldViewProps } from "./FieldViewProps";

/** What draws a field of each type. Those without a view are never seen. */
export const fieldViews: Readonly<
  Partial<Record<RegistrationFieldType, ComponentType<FieldViewProps>>>
> = {};
