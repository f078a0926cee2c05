const at = (path: string) => {
  const url = `http://localhost:4100${path}`;
  return { android: url, ios: url };
};

/** The site's settings for animations of live games, with their providers. */
export const siteAnimation = {
  animation_widget: {
    enabled: true,
    url: at("/match-animation"),
    partner_id: "4",
    theme_id: "1",
    base_url: "",
  },
  animation_visualization: {
    enabled: true,
    url: at("/match-visualization"),
    token: "sandbox",
    partner: "4",
    provider: "sandbox",
  },
};
