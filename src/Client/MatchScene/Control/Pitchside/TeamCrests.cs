using Zendria.Client.Customization;

namespace Zendria.Client.MatchScene.Control.Pitchside;

/// <summary>Both teams' crests, painted for this match. None for a team without a look of its own.</summary>
internal sealed class TeamCrests : Component
{
    public PaintedTexture? Home { get; private set; }

    public PaintedTexture? Away { get; private set; }

    public void Paint(UserTeam home, UserTeam away) => (Home, Away) = (Paint(home), Paint(away));

    protected override void OnDestroyed()
    {
        Home?.Dispose();
        Away?.Dispose();
    }

    private static PaintedTexture? Paint(UserTeam team)
    {
        var painter = new CrestPainter { myTeam = team };
        painter.redraw();
        return painter.crestTexture;
    }
}
