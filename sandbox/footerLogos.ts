const logo = (src: string, href?: string) => ({
  type: "text",
  config: { src, ...(href && { href }) },
});
const picture = (name: string, href?: string) => ({
  type: "CUSTOM",
  config: { src: `/pictures/logos/${name}`, ...(href && { href }) },
});

const deposit = "/?page=deposit";

/** Clubs first, then payment methods, which open the deposit page. Each logo is a text or a picture. */
export const footerLogos = [
  [logo("Kestrel Vale"), logo("Northgate"), picture("kites"), logo("Orrin 08")],
  [
    logo("Tallypay", deposit),
    logo("BankBridge", deposit),
    picture("coins", deposit),
    logo("Velmora Card", deposit),
    logo("Pebble", deposit),
  ],
];
