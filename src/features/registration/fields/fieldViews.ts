import type { ComponentType } from "react";
import type { RegistrationFieldType } from "@/core/forms/fieldEntries";
import type { FieldViewProps } from "./FieldViewProps";
import { RegistrationCheckBox } from "./RegistrationCheckBox";
import { RegistrationDate } from "./RegistrationDate";
import { RegistrationDropDown } from "./RegistrationDropDown";
import { RegistrationPassword } from "./RegistrationPassword";
import { RegistrationPhone } from "./RegistrationPhone";
import { RegistrationString } from "./RegistrationString";
import { RegistrationSwitcher } from "./RegistrationSwitcher";
import { RegistrationText } from "./RegistrationText";
import { RegistrationTitle } from "./RegistrationTitle";

/** What draws a field of each type. Those without a view are never seen. */
export const fieldViews: Readonly<
  Partial<Record<RegistrationFieldType, ComponentType<FieldViewProps>>>
> = {
  checkBox: RegistrationCheckBox,
  country: RegistrationDropDown,
  currency: RegistrationDropDown,
  date: RegistrationDate,
  dropDown: RegistrationDropDown,
  password: RegistrationPassword,
  phone: RegistrationPhone,
  string: RegistrationString,
  switcher: RegistrationSwitcher,
  text: RegistrationText,
  title: RegistrationTitle,
};
