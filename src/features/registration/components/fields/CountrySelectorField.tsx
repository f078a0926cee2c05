import { useEffect, useState } from "react";
import { log } from "@/core/diagnostics/log";
import {
  countryOptionTable,
  findDetectedCountry,
  putDetectedCountryFirst,
} from "@/core/forms/countryOptions";
import type { FieldOption } from "@/core/forms/FieldOption";
import { translate } from "@/core/localization/translate";
import { geoData } from "@/core/session/geo";
import { CustomOptionField } from "@/ui_kit/fields/CustomOptionField";

interface Props {
  readonly label: string;
  readonly hint?: string;
  /** Also called at once with the country where the player seems to be. */
  readonly onChanged: (country: FieldOption) => void;
}

/** One of all countries. */
export function CountrySelectorField({ label, hint, onChanged }: Props) {
  const [options] = useState(() => putDetectedCountryFirst([...countryOptionTable.values()]));
  const [chosen, setChosen] = useState(() => findDetectedCountry(options));

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the country of the start.
  useEffect(() => {
    const { countryCode } = geoData();
    if (chosen) onChanged(chosen);
    else if (countryCode) {
      log(
        "CountrySelectorField",
        `Initial country code ${countryCode} not found in available countries.`,
      );
    }
  }, []);

  return (
    <CustomOptionField
      label={label}
      hint={hint}
      options={options}
      value={chosen}
      labelOf={({ trCode }) => translate(trCode)}
      isSearchable
      onChanged={(country) => {
        setChosen(country);
        onChanged(country);
      }}
    />
  );
}
