import type { FieldViewProps } from "../fields/FieldViewProps";
import { PersonalNumberField } from "./PersonalNumberField";

/** Poland's personal number. */
export const RegistrationPesel = (props: FieldViewProps) => (
  <PersonalNumberField {...props} kind="pesel" />
);
