namespace Zendria.Client.MatchScene.Control;

public sealed partial class DoZiriVadeded
{
    /// <summary>Puts the whole view in line with the match's snapshot.</summary>
    public void UpdateViewFromMatch(bool resetRotations) { }

    public void UpdatePossesionColors() { }

    public void RememberBallPosition() => lastBallPos = ball.Transform.Position;
}
