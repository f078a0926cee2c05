import type { ComponentType } from "react";
import type { RegistrationFieldType } from "@/core/forms/fieldEntries";
import { RegistrationCnp } from "../checks/RegistrationCnp";
import { RegistrationCpf } from "../checks/RegistrationCpf";
import { RegistrationPesel } from "../checks/RegistrationPesel";
import { RegistrationAddressAutocomplete } from "../lookups/RegistrationAddressAutocomplete";
import { RegistrationFastRegistrationFr } from "../lookups/RegistrationFastRegistrationFr";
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

/** The component for each type of field. Types without one are invisible. */
export const fieldViews: Readonly<
  Partial<Record<RegistrationFieldType, ComponentType<FieldViewProps>>>
> = {
  addressAutocomplete: RegistrationAddressAutocomplete,
  checkBox: RegistrationCheckBox,
  cnp: RegistrationCnp,
  country: RegistrationDropDown,
  cpf: RegistrationCpf,
  currency: RegistrationDropDown,
  date: RegistrationDate,
  dropDown: RegistrationDropDown,
  fastRegistrationFr: RegistrationFastRegistrationFr,
  password: RegistrationPassword,
  pesel: RegistrationPesel,
  phone: RegistrationPhone,
  string: RegistrationString,
  switcher: RegistrationSwitcher,
  text: RegistrationText,
  title: RegistrationTitle,
};
