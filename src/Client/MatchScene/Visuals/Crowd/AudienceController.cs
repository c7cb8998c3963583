/*
 * Finds the stadium's figures, dresses them and moves them frame by frame. OnFrame first calls
 * Prepare, which does its work once, then colours the sides when the match has a new colour array,
 * and finally moves the members by match time. A member's index decides his side, his clothes and
 * whether he is shown at sparse density, so the order of _members must stay as it is. _backup
 * holds a second set of movement data for Mark and Recall.
 */
using Zendria.Client.MatchScene.Control;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Client.MatchScene.Visuals.Stadiums;

namespace Zendria.Client.MatchScene.Visuals.Crowd;

/// <summary>Dresses and moves the crowd. The first half of the figures supports the home side.</summary>
public sealed partial class AudienceController : Component
{
    private MemberData[] _members = [];
    private MemberData[] _backup = [];
    private Settings.CrowdDensity _currentDensity;
    /// <summary>
    /// Compared by reference: a new array dresses the crowd again, while a change inside the same
    /// array goes unnoticed.
    /// </summary>
    private TeamColors[]? _shownColors;
    private bool _initDone;

    public int audiencePerTeam => _members.Length / 2;

    /// <summary>Finds the stadium's crowd, unless that is done.</summary>
    public void Prepare()
    {
        if (_initDone) return;
        // Set before the search, so a stadium without figures is not searched again in every
        // frame.
        _initDone = true;
        var figures = FindFigures();
        if (figures.Count % 2 == 1)
            EngineLog.Error($"Audience member count isn't an even number! ({figures.Count})");
        if (figures.Count < 2) EngineLog.Warning("No audience members found on this stadium.");
        // One who belongs to no half stays as he sits.
        _members = [.. figures.Take(figures.Count / 2 * 2).Select(CreateMember)];
        // The backups wrap the same renderers but are never moved or dressed. Mark fills them at
        // once, so that a Recall before any later Mark returns to the starting state.
        _backup = [.. figures.Take(_members.Length).Select(static figure => new MemberData(figure))];
        Mark();
        ApplyDensity();
        EngineLog.Info($"Initialized {_members.Length} audence members, {audiencePerTeam} per team.");
    }

    /// <summary>Follows the preference.</summary>
    public void UpdateDensity()
    {
        // Before Prepare there is nothing to change, and Prepare applies the preference itself.
        if (_initDone && _currentDensity != GamePrefs.crowdDensity) ApplyDensity();
    }

    protected override void OnFrame()
    {
        Prepare();
        if (MatchDirector.Instance is not { } scene) return;
        // The crowd may be seated before the match says who plays.
        if (_shownColors != scene.teamColors) ShowSides(scene.teamColors);
        // With the crowd off, held postures do not run down either; they go on when it is shown
        // again. Sparse still moves the hidden members.
        if (_currentDensity == Settings.CrowdDensity.Off) return;
        foreach (var member in _members) member.Move(App.Clock.Delta * scene.Timescale);
    }

    private IEnumerable<SceneObject> Decorations => Object.Scene.Roots.Where(static root => root is { Name: "Decorations", ActiveSelf: true });

    /// <summary>
    /// Takes active figures only. ApplyDensity switches figures off, so a search after it could
    /// miss some and shift the numbers of the rest.
    /// </summary>
    private List<SkinnedMeshRenderer> FindFigures() => [.. Decorations
        .SelectMany(static root => root.Children).Where(static child => child.Name == StadiumBuilder.CrowdName)
        .SelectMany(static crowd => crowd.Children).Where(static figure => figure.ActiveSelf)
        .Select(static figure => figure.GetComponent<SkinnedMeshRenderer>()).OfType<SkinnedMeshRenderer>()];

    /// <summary>
    /// The rhythm is random on every run, with a speed from 0.75 to 1.25, while the clothes are
    /// drawn by number.
    /// </summary>
    private static MemberData CreateMember(SkinnedMeshRenderer figure, int number)
    {
        var member = new MemberData(figure)
        {
            phaseOffset = Random.Shared.NextSingle() * MathF.PI,
            phaseSpeed = (Random.Shared.NextSingle() + 1.5f) * 0.5f,
        };
        // Seven tones are used per spectator, so steps of 21 keep the salts apart: number 0 takes
        // 0 to 6, number 1 takes 21 to 27.
        var salt = 21 * number;
        var socks = Tone(salt + 6);
        member.Wear(
            new Color(Tone(salt), Tone(salt + 1), Tone(salt + 2)),
            new Color(Tone(salt + 3), Tone(salt + 4), Tone(salt + 5)),
            new Color(socks, socks, socks));
        return member;
    }

    private void ShowSides(TeamColors[] colors)
    {
        _shownColors = colors;
        // Needs two entries, home first. With six members, 0 to 2 get the home colour and 3 to 5
        // the other.
        for (var i = 0; i < _members.Length; i++) _members[i].Support(colors[i < audiencePerTeam ? 0 : 1].Primary, i);
        foreach (var place in Decorations) ClubColors.Raise(place, colors[0].Flag, colors[1].Flag);
    }

    private static float Tone(int salt) => MatchDirector.DetRandomRange(0.2f, 0.9f, salt);

    private void ApplyDensity()
    {
        _currentDensity = GamePrefs.crowdDensity;
        EngineLog.Info($"Crowd density = {_currentDensity}");
        for (var i = 0; i < _members.Length; i++)
        {
            // Sparse keeps the even numbers, which thins both halves: of eight members, 0 and 2
            // stay on the home side, 4 and 6 on the other.
            _members[i].enabled = _currentDensity != Settings.CrowdDensity.Off
                && (_currentDensity != Settings.CrowdDensity.Sparse || i % 2 == 0);
        }
        foreach (var flags in Decorations.SelectMany(static place => place.Children).Where(static child => child.Name == FlagBuilder.GroupName))
            flags.SetActive(_currentDensity != Settings.CrowdDensity.Off);
    }
}
