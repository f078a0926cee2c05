/** For a missing or invalid colour. */
const usual = "#FEE27E";

/** A colour as the site writes it: "#", and six digits. */
export const parseHexColor = (text: string) => (/^#[0-9a-f]{6}$/i.test(text) ? text : usual);
