const fixed = { enabled: true };
const fillable = { enabled: true, fillable: true };
const editable = { enabled: true, editable: true };
const provable = { ...editable, verification: true };

/** What the site shows of its players, with everything that a site can offer, and what they may change. */
export const profileFields = {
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
