using Zendria.Client.MatchScene.Visuals.Ball;
using Zendria.Client.MatchScene.Visuals.Players;

namespace Zendria.Client.MatchScene.Control.Pitchside;

/// <summary>The mark under the ball and its trail tell by their colour whose ball it is.</summary>
internal sealed class BallGlow(BallController ball)
{
    /// <summary>When the user's own side has it.</summary>
    public Color Good { get; set; } = Color.Hex(0x3FE07A);

    public Color Bad { get; set; } = Color.Hex(0xFF5A4A);

    private SceneObject? Marker => ball.ballObject is { Children: [var marker, ..] } ? marker : null;

    private TrailRenderer? Trail => ball.ballObject?.GetComponent<TrailRenderer>();

    /// <summary>Takes the colours of the plates under the players.</summary>
    public void TakeColors(TeamColors own, TeamColors other) => (Good, Bad) = TeamDisc.ChooseRings(own, other);

    public void Show(bool shown)
    {
        Marker?.SetActive(shown);
        BeginTrail(shown);
    }

    public void BeginTrail(bool shown)
    {
        Trail?.Enabled = shown;
        ClearTrail();
    }

    public void ClearTrail() => Trail?.Clear();

    public void Dye(Color color)
    {
        Trail?.Material.Color = color;
        Marker?.GetComponent<MeshRenderer>()?.Material.Color = color;
    }
}
