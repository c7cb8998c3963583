using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.PostMatch;

/// <summary>
/// A captain who learns how the match has ended, with light, paper and letters around him. In a wide window he is as large as there
/// is room between the gains and the edge.
/// </summary>
internal sealed class CaptainStage
{
    // What he needs in a wide window beside the air left and right of him, and how high he stands there.
    private const float Air = 84, WideGround = 124;
    private static readonly Vector2 s_size = new(192, 514);

    // How far he stands from the middle of his place, towards the other one.
    private const float Inwards = 20;

    private const float ComfortTop = -250;

    private static readonly Sprite? s_rays = DataWrangler.GetSprite("Pictures/ladder/flare");

    /// <summary>What he stands on. It lies before the light and the paper.</summary>
    public readonly SceneObject Floor;
    public readonly Shutter Title;
    public readonly Label TitleText;

    private readonly bool _isOwn;
    private readonly SceneObject _ground;
    private readonly Shutter _spotlight;

    // Rays behind a user who has won, and words for one who has lost. Only his side has them.
    private readonly Shutter? _triumph, _comfort;
    private readonly Label? _comfortText;
    private readonly SceneObject? _comfortHeading;
    private readonly Confetti _backConfetti, _frontConfetti;
    private readonly CaptainFilm _captain;
    private int _outcome;
    private bool _knows;

    /// <inheritdoc cref="ResultSide(SceneObject, string, int)"/>
    public CaptainStage(SceneObject screen, string name, int side)
    {
        _isOwn = side < 0;
        _ground = AddPlace(screen, name + " ground", side);
        if (_isOwn) _triumph = AddRays(_ground);
        _spotlight = Results.AddShutter(Results.AddBeam(_ground));
        // The user's own victory has the whole screen.
        var party = _isOwn ? screen.AddGroup(name + " party") : _ground;
        _backConfetti = party.AddConfetti("Back confetti", Shower);
        // Nothing covers a face: whoever jumps for joy does so before the letters and the paper.
        (Title, TitleText) = _isOwn
            ? Results.AddTitle(party.AddHeading(1.5f, 107), "Title", -226, 690, 100)
            : Results.AddTitle(party, "Title", -254, ResultSide.Width, 44);
        _frontConfetti = party.AddConfetti("Front confetti", Shower);
        Floor = AddPlace(screen, name, side);
        if (_isOwn) (_comfort, _comfortText) = Results.AddTitle(_comfortHeading = Floor.AddHeading(0.62f, -118), "Comfort", ComfortTop, ResultSide.Width + 10, 64);
        Results.AddShadow(Floor);
        _captain = CaptainFilm.Add(Floor, side);
        var captain = _captain.Object.At(Anchor.Top, 0, 0, 400, 500).Rect;
        // He grows from his feet.
        captain.Pivot = Anchor.Bottom;
        captain.Object.AddCatcher("Body").At(Anchor.Bottom, 0, 20, 170, 380);
        captain.Object.WhenTurned(PlaceCaptain);
    }

    /// <param name="outcome">1 for a win, -1 for a loss.</param>
    public void Show(TeamPlayer captain, UserTeam team, int outcome)
    {
        (_outcome, _knows) = (outcome, false);
        _captain.Show(captain, team, outcome);
        PlaceCaptain(GameApp.Current.Graphics.IsWide);
    }

    public void Reset()
    {
        foreach (var confetti in new[] { _backConfetti, _frontConfetti })
        {
            confetti.emissionEnabled = false;
            confetti.Clear();
        }
        foreach (var shutter in new[] { Title, _spotlight, _triumph, _comfort }) shutter?.InstantHide();
    }

    /// <summary>The captain learns how it ended.</summary>
    /// <param name="outcome">1 for a win, -1 for a loss.</param>
    public void React(int outcome)
    {
        (_outcome, _knows) = (outcome, true);
        _captain.React(outcome);
        PlaceCaptain(GameApp.Current.Graphics.IsWide);
    }

    public void Celebrate()
    {
        // By day there is no need of a spotlight.
        (_triumph ?? _spotlight).Show();
        _backConfetti.RestartEmission();
        _frontConfetti.RestartEmission();
    }

    /// <summary>Whoever has lost reads of himself before he reads of the winner.</summary>
    public void Comfort(string words)
    {
        _comfortText?.Text = words;
        _comfort?.Show();
        _spotlight.Show();
    }

    /// <summary>In a tall window. The letters keep their size: larger ones would be cut at its edge.</summary>
    public void Scale(float scale)
    {
        Floor.Rect.LocalScale = _ground.Rect.LocalScale = new Vector3(scale);
        if (_comfortHeading?.Rect is not { } heading) return;
        heading.LocalScale = new Vector3(1 / scale);
        heading.AnchoredPosition = new Vector2(0, ComfortTop * (1 - 1 / scale));
    }

    private void PlaceCaptain(bool isWide)
    {
        // A head that is bowed in defeat would touch the gains of a wide window.
        var inwards = _outcome < 0 && isWide ? 0 : Inwards;
        _captain.Object.Rect.AnchoredPosition = new Vector2(_isOwn ? inwards : -inwards, -ResultSide.GainTop);
        if (_knows) _captain.Size = FindSize(isWide);
    }

    // Nobody is greater than a user who has won, and all hair stays below the letters.
    private float FindSize(bool isWide) => (_isOwn, _outcome) switch
    {
        (true, 1) => 0.96f,
        (true, -1) => isWide ? 0.92f : 1,
        (false, -1) => isWide ? 0.88f : 0.84f,
        (false, 1) => 0.94f,
        _ => isWide ? 1 : 0.9f,
    };

    private static SceneObject AddPlace(SceneObject screen, string name, int side)
    {
        var room = screen.AddGroup(name + " room");
        var place = room.AddGroup(name);
        var grower = place.AddComponent<GrowToRoom>();
        place.WhenTurned(isWide =>
        {
            (grower.Size, grower.Enabled) = (s_size, isWide);
            room.Rect.Stretch();
            if (isWide)
            {
                (room.Rect.AnchorMin, room.Rect.AnchorMax) = side < 0
                    ? (Anchor.BottomLeft, new Vector2(0.5f - ResultSide.Share, 1))
                    : (new Vector2(0.5f + ResultSide.Share, 0), Anchor.TopRight);
                (room.Rect.OffsetMin, room.Rect.OffsetMax) = (new Vector2(Air, 0), new Vector2(-Air, 0));
                place.At(Anchor.Bottom, 0, WideGround, s_size.X, ResultSide.GainTop);
            }
            else place.At(Anchor.Top, side * (ResultSide.Width + ResultSide.Gap) / 2, 0, ResultSide.Width, ResultSide.Height);
        });
        return place;
    }

    // Nearly white: a yellow light would turn green over what is blue.
    private static Shutter AddRays(SceneObject ground)
    {
        var rays = ground.AddImage("Triumph", s_rays);
        // Across a wide window they shine from behind his head, over the stands: on grass they look green.
        ground.WhenTurned(isWide => rays.Centered(Anchor.Top, 0, isWide ? 170 : 130, isWide ? 820 : 1240, isWide ? 820 : 1240));
        rays.Color = Color.Lerp(Color.White, Theme.Colors.Sun, 0.45f).WithAlpha(0.9f);
        var shutter = Results.AddShutter(rays.Object);
        shutter.periodicPulse = true;
        (shutter.pulsePeriod, shutter.pulseLength) = (2.6f, 1.2f);
        (shutter.pulseScale, shutter.pulseRotate) = (1.08f, 4);
        return shutter;
    }

    // On the user's own party it falls everywhere, on another's are a few pieces.
    private void Shower(Confetti confetti)
    {
        ConfettiLooks.Shower(confetti);
        (confetti.maxParticles, confetti.emissionEnabled, confetti.emissionInterval) = _isOwn ? (150, false, 0.03f) : (6, false, 0.7f);
        confetti.Object.WhenTurned(isWide => (confetti.emissionCenter, confetti.emissionArea) = _isOwn
            ? (new Vector2(0, 680), new Vector2(isWide ? 1100 : 380, 20))
            : (new Vector2(0, 460), new Vector2(ResultSide.Width / 2, 20)));
    }
}
