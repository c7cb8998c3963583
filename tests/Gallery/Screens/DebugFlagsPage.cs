/*
 * Shows DebugFlagsPanel through ScreenPage, with nothing of its own added.
 */
using Zendria.Client.DevTools;

namespace Zendria.Gallery.Screens;

internal sealed class DebugFlagsPage : ScreenPage<DebugFlagsPanel>;
