using Zendria.Client.Ui.Lists;
using Zendria.Core.Records;

namespace Zendria.Client.FrontEnd.Entry.Arenas;

/// <summary>All places to play, from left to right.</summary>
public sealed class ArenaCarousel : QovListContainer<Arena>;
