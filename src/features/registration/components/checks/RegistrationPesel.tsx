import type { FieldViewProps } from "../fields/FieldViewProps";
import { PersonalNumberField } from "./PersonalNumberField";

/** The field for Poland's personal number, the PESEL. */
export const RegistrationPesel = (props: FieldViewProps) => (
  <PersonalNumberField {...props} kind="pesel" />
);
