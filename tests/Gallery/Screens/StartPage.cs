/*
 * Puts StartPanel in the gallery with nothing prepared or played.
 */
using Zendria.Client.FrontEnd.Entry;

namespace Zendria.Gallery.Screens;

internal sealed class StartPage : ScreenPage<StartPanel>;
