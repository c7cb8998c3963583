/*
 * Puts AboutPanel in the gallery with nothing prepared or played.
 */
using Zendria.Client.FrontEnd.Options;

namespace Zendria.Gallery.Screens.Start;

internal sealed class AboutPage : ScreenPage<AboutPanel>;
