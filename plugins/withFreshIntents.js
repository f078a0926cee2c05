const { withMainActivity } = require("expo/config-plugins");

const start = "  override fun onCreate(savedInstanceState: Bundle?) {";

/**
 * An intent is what opens the app: a tap on its icon, a link or a message. React Native hears of a
 * later one only once it runs, and asks for the first one then, so it has to find the latest there.
 */
const keepLatest = `  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;

/**
 * An app that Android had ended starts once more with what opened it back then. The link of long ago
 * would lead the player away again.
 */
const forgetOld = `
    val isOld = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (isOld || savedInstanceState != null) {
      intent = android.content.Intent(android.content.Intent.ACTION_MAIN)
    }`;

module.exports = (config) =>
  withMainActivity(config, (config) => {
    const { contents } = config.modResults;
    if (!contents.includes(start))
      throw new Error("The app would miss links, and repeat old ones.");
    config.modResults.contents = contents.replace(start, `${keepLatest}\n${start}${forgetOld}`);
    return config;
  });
