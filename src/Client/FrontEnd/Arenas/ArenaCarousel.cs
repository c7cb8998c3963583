using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.Matches;

namespace Zendria.Client.FrontEnd.Arenas;

/// <summary>All places to play, from left to right.</summary>
public sealed class ArenaCarousel : QovListContainer<Arena>;
