import { useController } from "@/core/state/useController";
import { PersonalIdCheckController } from "../../checks/PersonalIdCheckController";
import type { FieldViewProps } from "../fields/FieldViewProps";
import { PersonalNumberField } from "./PersonalNumberField";

/** Romania's personal number, with an error if it already has an account. */
export function RegistrationCnp(props: FieldViewProps) {
  const errorText = useController(PersonalIdCheckController, (check) => check.errorText);
  return (
    <PersonalNumberField
      {...props}
      {...(errorText !== undefined && { errorText, isValid: false })}
      kind="cnp"
    />
  );
}
