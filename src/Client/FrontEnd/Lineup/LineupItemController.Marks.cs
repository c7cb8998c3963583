namespace Zendria.Client.FrontEnd.Lineup;

// What shines around a tile.
public sealed partial class LineupItemController
{
    private const float PulseSpeed = 5;

    /// <summary>There are cards enough for the player.</summary>
    public bool upgradeable { get; private set; }

    /// <summary>He could change places with the one who was chosen.</summary>
    public bool swapAnim { get; private set; }

    /// <summary>Marks the tile for the selected player.</summary>
    /// <returns>In swap mode, whether the tile's player is a partner.</returns>
    public bool UpdateSelection(TeamPlayer? selPlayer, bool swapMode)
    {
        swapAnim = false;
        var player = MyItem.teamPlayer;
        var isSelected = player is not null && player == selPlayer;
        if (swapMode && player is not null && selPlayer is not null && !isSelected)
            swapAnim = teamPanel?.myFormation?.CanSwap(player, selPlayer) == true;
        background.Enabled = isSelected || swapAnim;
        background.Color = swapAnim ? new Color(0, 1, 1, 0.5f) : swapMode ? new Color(1, 1, 0, 0.5f) : new Color(1, 1, 1, 0.5f);
        return swapAnim;
    }

    protected override void OnFrame()
    {
        var beat = MathF.Sin(PulseSpeed * App.Clock.RealTime);
        if (upgradeable) progressionFill.Color = new Color(0, 0.875f + 0.125f * beat, 0);
        if (swapAnim) background.Color = new Color(0, 1, 1, 0.25f + 0.25f * beat);
    }
}
