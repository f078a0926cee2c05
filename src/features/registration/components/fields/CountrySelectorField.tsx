/*
 * Lists the countries and preselects the player's own once it's detected. The selection lives with
 * the caller: a detected country and a picked one both go out through onChanged. Detection no
 * longer has a say once the player has picked a country, or while the caller reports isSettled.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { log } from "@/core/diagnostics/log";
import {
  countryOptionTable,
  findDetectedCountry,
  putDetectedCountryFirst,
} from "@/core/forms/countryOptions";
import type { FieldOption } from "@/core/forms/FieldOption";
import { translate } from "@/core/localization/translate";
import { geoData, onNewCountry } from "@/core/session/geo";
import { CustomOptionField } from "@/ui_kit/fields/CustomOptionField";

interface Props {
  readonly label: string;
  readonly hint?: string;
  readonly value: FieldOption | undefined;
  /**
   * The player has already typed something for this country, so it's no longer replaced by the detected
   * one.
   */
  readonly isSettled: boolean;
  /** Also called once the player's country is detected. */
  readonly onChanged: (country: FieldOption) => void;
}

const listCountries = () => putDetectedCountryFirst([...countryOptionTable.values()]);

/** A list of all countries. */
export function CountrySelectorField({ label, hint, value, isSettled, onChanged }: Props) {
  const [options, setOptions] = useState(listCountries);
  const [isTouched, setTouched] = useState(false);

  // As an effect event, it sees the latest options and onChanged without making the effect
  // subscribe anew whenever they change.
  const takeDetected = useEffectEvent(() => {
    const { countryCode } = geoData();
    const detected = findDetectedCountry(options);
    if (detected) {
      // Lists the countries again, so that the newly detected one moves to the top.
      setOptions(listCountries());
      onChanged(detected);
    } else if (countryCode) {
      log(
        "CountrySelectorField",
        `Initial country code ${countryCode} not found in available countries.`,
      );
    }
  });
  const isFree = !isTouched && !isSettled;
  // Takes a country that is already known first, then listens for later ones. The returned
  // function ends the subscription when isFree turns false or the field unmounts.
  useEffect(() => {
    if (!isFree) return;
    takeDetected();
    return onNewCountry(() => takeDetected());
  }, [isFree]);

  return (
    <CustomOptionField
      label={label}
      hint={hint}
      options={options}
      value={value}
      labelOf={({ trCode }) => translate(trCode)}
      isSearchable
      onChanged={(country) => {
        // Set only for the player's own choice. A detected country leaves the field open to later
        // detections.
        setTouched(true);
        onChanged(country);
      }}
    />
  );
}
