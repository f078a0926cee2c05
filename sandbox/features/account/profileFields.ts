import appConfig from "../../appConfig.json";

const { personal_information: own } = appConfig.options.user_profile_settings;

const fixed = { enabled: true };
const fillable = { enabled: true, fillable: true };
const editable = { enabled: true, editable: true };
const provable = { ...editable, verification: true };

/** The profile's fields on this site, with those that banks in its country require. */
export const profileFields = {
  ...own,
  values: { ...own.values, birth_city: fillable, iban: editable },
};

/** All fields that a site can ask for. */
export const everyProfileField = {
  enabled: true,
  values: {
    id: fixed,
    username: fixed,
    first_name: fillable,
    last_name: fillable,
    middle_name: fillable,
    email: provable,
    gender: fillable,
    birth_date: fillable,
    country: fillable,
    city: editable,
    address: editable,
    phone: provable,
    passport_number: fillable,
    snn: fillable,
    cnp: fixed,
    pesel: fixed,
    iban: editable,
    citizenship: fillable,
    zip_code: editable,
    person_status: fillable,
    telegram_id: editable,
    birth_city: fillable,
    province: fixed,
  },
};
