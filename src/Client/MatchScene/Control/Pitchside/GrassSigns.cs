using Zendria.Client.MatchScene.Visuals.Playback;

namespace Zendria.Client.MatchScene.Control.Pitchside;

/// <summary>What appears on the grass for a moment: both crests at kick-off, and where to attack at each turn.</summary>
internal sealed class GrassSigns(MeshRenderer homeCrest, MeshRenderer awayCrest, MeshRenderer arrow)
{
    private const float CrestSeconds = 3;
    private const float ArrowSeconds = 2;
    private const float ArrowHeight = 0.11f;

    private bool _hasCrests;
    private float _crestsLeft;
    private float _arrowPhase;
    private bool _isHome;

    /// <summary>The arrow is on its way.</summary>
    public bool IsPointing { get; private set; }

    /// <summary>A penalty's camera stands so low that the signs would be in its way.</summary>
    public bool IsPenalty { get; set; }

    /// <summary>A team without a crest has nothing to show.</summary>
    public void TakeCrests(Texture? home, Texture? away)
    {
        (homeCrest.Material.MainTexture, awayCrest.Material.MainTexture) = (home, away);
        SetCrests(false);
    }

    public void ShowCrests()
    {
        (_hasCrests, _crestsLeft) = (true, 1);
        SetCrests(true);
    }

    /// <summary>Shows a side where its goal is.</summary>
    public void PointWay(bool isHome)
    {
        (IsPointing, _arrowPhase, _isHome) = (true, 0, isHome);
        arrow.Material.Color = MatchDirector.TRANSPARENT_WHITE;
        arrow.Transform.LocalRotation = Angles.About(Vector3.UnitY, isHome ? 0 : 180);
        arrow.Object.SetActive(true);
    }

    /// <param name="viewAngle">How far the camera has turned about the pitch: crests stand upright in the picture.</param>
    public void Advance(float seconds, PitchGrid grid, float viewAngle)
    {
        if (_hasCrests) FadeCrests(seconds, viewAngle);
        if (IsPointing) MoveArrow(seconds, grid);
    }

    private void FadeCrests(float seconds, float viewAngle)
    {
        homeCrest.Transform.LocalRotation = awayCrest.Transform.LocalRotation = Angles.About(Vector3.UnitY, viewAngle);
        _crestsLeft -= seconds / CrestSeconds;
        _hasCrests = _crestsLeft > 0;
        SetCrests(_hasCrests);
    }

    private void SetCrests(bool shown)
    {
        foreach (var crest in (ReadOnlySpan<MeshRenderer>)[homeCrest, awayCrest])
        {
            crest.Object.SetActive(shown && !IsPenalty && crest.Material.MainTexture != null);
            crest.Material.Color = Color.White.WithAlpha(0.5f * _crestsLeft);
        }
    }

    private void MoveArrow(float seconds, PitchGrid grid)
    {
        _arrowPhase += seconds / ArrowSeconds;
        IsPointing = _arrowPhase < 1 && !IsPenalty;
        arrow.Object.SetActive(IsPointing);
        var way = Theme.Motions.Smooth(_arrowPhase);
        var share = _isHome ? float.Lerp(0.8f, 0.2f, way) : float.Lerp(0.2f, 0.8f, way);
        arrow.Transform.LocalPosition = grid.ToWorld(grid.Width / 2, share * grid.Length) with { Y = ArrowHeight };
        arrow.Material.Color = new Color(0, 1, 0, 0.25f * MathF.Sin(MathF.PI * way));
    }
}
