using Zendria.Client.MatchScene.Control.Planning;

namespace Zendria.Client.MatchScene.Control.Layout;

/// <summary>
/// Shows boards and panels larger in a wide window, where they have room: as far as all that stands at its lower edge fits there in one row.
/// </summary>
internal sealed class HudGrowth : Component
{
    private const float MostScale = 1.25f, RowWidth = 1640;

    // Before stacks lay what has changed.
    public override int Order => -1;

    /// <summary>How far down the boards come from the canvas's upper edge during a match, with some room below them.</summary>
    public static float BoardsReach => 142 * Scale;

    /// <summary>How far up the turn's bar comes from its lower edge.</summary>
    public static float BarReach => TurnPanelLayout.StripBottom * Scale;

    public static float Scale
    {
        get
        {
            var graphics = GameApp.Current.Graphics;
            return graphics.IsWide ? Math.Min(MostScale, Canvas.SizeOn(graphics.Size).X / RowWidth) : 1;
        }
    }

    protected override void OnCreated() => Object.FillScaled(Scale);

    protected override void OnAfterFrame() => Object.FillScaled(Scale);
}
