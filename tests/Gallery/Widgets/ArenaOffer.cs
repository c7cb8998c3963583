/*
 * Holds what one arena card and its rules show.
 */
namespace Zendria.Gallery.Widgets;

internal sealed record ArenaOffer(string Name, string Picture, int Stake, PanelStyle Face, string[] Rules);
