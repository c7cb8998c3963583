using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Lineup;

/// <summary>What a tile of the line-up strip shows: a squad player, or the cards of a kind that the squad has nobody of.</summary>
public sealed class LineupItem
{
    public LineupItem(TeamPlayer player) => teamPlayer = player;

    public LineupItem(VorizaUserItem card) => stickerItem = card;

    public TeamPlayer? teamPlayer { get; }

    public VorizaUserItem? stickerItem { get; }
}
