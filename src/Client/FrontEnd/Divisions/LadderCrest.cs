using Zendria.Client.Customization;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Divisions;

/// <summary>The user's crest on the ladder's rail. It climbs and falls with him.</summary>
internal sealed class LadderCrest
{
    /// <summary>The share of a fall after which the crest strikes the lower rung.</summary>
    public const float Strike = 0.55f;

    private const float Aside = 246, Size = 122, WideDown = 220, WideSize = 150, Growth = 0.4f, Tilt = -16;

    private static readonly Curve s_climb = new((0, 0), (0.16f, -0.09f), (0.62f, 1.08f), (0.8f, 0.97f), (1, 1));
    private static readonly Curve s_fall = new((0, 0), (0.15f, -0.05f), (0.35f, 0.3f), (Strike, 1), (0.68f, 0.88f), (0.8f, 1), (0.88f, 0.96f), (1, 1));

    private readonly DivisionsList _ladder;
    private readonly SceneObject _place;
    private readonly SceneObject _body;
    private readonly CrestDisplay _crest;
    private float _rung;

    public LadderCrest(DivisionsList ladder)
    {
        _ladder = ladder;
        _place = ladder.contentPanel.Object.AddGroup("Own place").Row(0, DivisionRungLayout.Height);
        var posed = _place.AddGroup("Posed");
        posed.AddComponent<RungPose>();
        _body = posed.AddGroup("Body");
        _body.WhenTurned(isWide =>
        {
            // On the pillar's front.
            if (isWide) _body.Centered(Anchor.Center, 0, -WideDown, WideSize, WideSize);
            else _body.Centered(Anchor.Center, Aside, 14, Size, Size);
        });
        _body.AddLight("Light", Theme.Colors.Snow.WithAlpha(0.8f)).Fill(-44, -44, -44, -44);
        _crest = _body.AddCrest("Crest", hiRes: true);
        _body.AddCatcher("Area");
        _body.AddComponent<Pokable>();
    }

    public void Rest(UserTeam team, int rung)
    {
        _crest.CrestData = team.Customization;
        _place.SiblingIndex = int.MaxValue;
        Place(rung, 1, 0);
    }

    /// <summary>The rungs have moved, and the crest with its own.</summary>
    /// <returns>Where that is in the list.</returns>
    public int Stay()
    {
        PlaceAt(_rung);
        return (int)MathF.Round(_rung);
    }

    /// <param name="phase">From 0 to 1.</param>
    public void Climb(int from, int to, float phase) =>
        Place(from + (to - from) * s_climb.Evaluate(phase), 1 + Growth * MathF.Sin(MathF.PI * phase), 0);

    /// <summary>He turns over, bounces, and hangs askew.</summary>
    /// <param name="phase">From 0 to 1.</param>
    public void Fall(int from, int to, float phase) =>
        Place(from + (to - from) * s_fall.Evaluate(phase), 1, (Tilt - 360) * Theme.Motions.Smooth(Math.Min(1, phase / Strike)));

    private void Place(float rung, float size, float angle)
    {
        PlaceAt(rung);
        (_body.Transform.LocalScale, _body.Transform.LocalAngles) = (new Vector3(size), new Vector3(0, 0, angle));
    }

    private void PlaceAt(float rung)
    {
        _rung = rung;
        _place.Rect.AnchoredPosition = new Vector2(0, -_ladder.paddingTop - rung * (DivisionRungLayout.Height + _ladder.vSpacing));
    }
}
