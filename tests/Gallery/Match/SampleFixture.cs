/*
 * Pairs a stadium with a way to create two teams, and keeps the pair and the user's side that the
 * match pages share. Choose replaces Current, after which CreateMatch builds a snapshot from it,
 * or ChooseTeams puts its teams where the next local match finds them. The teams are created on
 * each call and not when the fixture is declared.
 */
using Zendria.Client;
using Zendria.Client.FrontEnd.Boot;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Visuals.Stadiums;

namespace Zendria.Gallery.Match;

/// <summary>Who plays on the match pages, and where.</summary>
public sealed class SampleFixture
{
    /// <summary>
    /// These hold descriptions only. A club can appear in several fixtures, as the Rovers and the
    /// Owls do, because Create makes a new team each time.
    /// </summary>
    private static readonly SampleClub
        s_otters = new("Harbour Otters", ["Nora", "Lenny", "Kit", "Magnus", "Walt"], ("lagoon", "white"), "sash", ("shield-halves", "anchor")),
        s_rovers = new("Old Mill Rovers", ["Ivo", "Sam", "Rocco", "Tilda", "Ben"], ("amber", "black"), "stripes", ("round-rays", "wheel")),
        s_lions = new("Castle Lions", ["Ada", "Leo", "Marta", "Bram", "Otto"], ("claret", "sand"), "plain", ("shield-chevron", "lion")),
        s_owls = new("Forest Owls", ["Juno", "Pip", "Emil", "Greta", "Hank"], ("forest", "cream"), "plain", ("hexagon", "owl")),
        s_bees = new("Hill Bees", ["Lotte", "Finn", "Maja", "Tom", "Zoe"], ("sunshine", "black"), "hoops", ("round-rays", "bee")),
        s_frogs = new("Green Frogs", ["Lotte", "Finn", "Maja", "Tom", "Zoe"], ("clover", "white"), "plain", ("round-rays", "clover"));

    /// <summary>
    /// The position in this array is the number given to Choose, which wraps around: 7 % 5 gives 2,
    /// the Lions against the Owls. Numbers start at 0 and must not be negative.
    /// </summary>
    private static readonly SampleFixture[] s_all =
    [
        new(4, ExhibitionTeams.Create),
        new(1, static (rules, side) => (side == 0 ? s_otters : s_rovers).Create(rules)),
        // Shirts that many people can't tell apart.
        new(2, static (rules, side) => (side == 0 ? s_lions : s_owls).Create(rules)),
        // Shirts so alike that the opponent changes his.
        new(3, static (rules, side) => (side == 0 ? s_rovers : s_bees).Create(rules)),
        new(0, static (rules, side) => (side == 0 ? s_owls : s_frogs).Create(rules)),
    ];

    /// <summary>
    /// The second argument is the side: 0 for home and 1 for away.
    /// </summary>
    private readonly Func<GameRules, int, (UserTeam Team, TeamFormation Formation)> _create;

    private SampleFixture(int stadium, Func<GameRules, int, (UserTeam Team, TeamFormation Formation)> create) =>
        (Stadium, _create) = (StadiumLook.All[stadium], create);

    /// <summary>
    /// Static initialisers run from top to bottom, so this must stay below s_all, which would still
    /// be null otherwise.
    /// </summary>
    public static SampleFixture Current { get; private set; } = s_all[0];

    /// <summary>Which one the user plays.</summary>
    public static UserSide Side { get; set; } = UserSide.Home;

    public StadiumLook Stadium { get; }

    /// <param name="number">From 0.</param>
    public static void Choose(int number) => Current = s_all[number % s_all.Length];

    public MatchSnapshot CreateMatch(GameRules rules)
    {
        // Both teams are built from the same rules object that the snapshot receives.
        var ((home, homeFormation), (away, awayFormation)) = (_create(rules, 0), _create(rules, 1));
        return new MatchSnapshot(rules, home, homeFormation, away, awayFormation);
    }

    /// <summary>For the next local match.</summary>
    public void ChooseTeams(GameRules rules)
    {
        (GameBootstrapper.homeTeam, GameBootstrapper.homeFormation) = _create(rules, 0);
        (StaticData.launchTeamAway, StaticData.launchTeamAwayFormation) = _create(rules, 1);
    }
}
