/*
 * Puts DebugFlagsPanel in the gallery with nothing prepared or played.
 */
using Zendria.Client.DevTools;

namespace Zendria.Gallery.Screens.Start;

internal sealed class DebugFlagsPage : ScreenPage<DebugFlagsPanel>;
