using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Core.Model;
using Zendria.Core.Simulation;
using Zendria.Engine.Graphics;

namespace Zendria.Client.MatchScene.Control;

// What is known about the match. It outlives the scene: the front end still asks how the match went.
public sealed partial class DoZiriVadeded
{
    public static readonly Color TRANSPARENT_WHITE = new(1, 1, 1, 0);

    private static GameRules? s_rules;
    private static MatchSnapshot? s_match;
    private static UserSide m_mySide = UserSide.Uninitialized;

    public static GenericNetworkClient? netClient { get; private set; }

    public static GameRules rules => Need(s_rules);

    /// <summary>The snapshot that the scene shows. See <see cref="HasMatch"/>.</summary>
    public static MatchSnapshot match => Need(s_match);

    public static bool HasMatch => s_match != null;

    public static UserTeam homeTeam => match.HomeTeam;

    public static UserTeam awayTeam => match.AwayTeam;

    /// <summary>1, or slower during the replay of a goal.</summary>
    public static float timescale { get; set; } = 1;

    /// <summary>The goal of this turn was shown.</summary>
    public static bool postGoal { get; set; }

    public static UserSide MySide
    {
        get => m_mySide;
        set
        {
            if (m_mySide == value) return;
            m_mySide = value;
            if (Instance is { } scene) Tell(scene.sideChanged, value);
        }
    }

    public static bool IsHome => MySide == UserSide.Home;

    public static bool IsAway => MySide == UserSide.Away;

    public static bool SpectatorMode => MySide == UserSide.Spectator;

    /// <summary>The user controls a team.</summary>
    public static bool ActivePlayerMode => IsHome || IsAway;

    /// <summary>0 home, 1 away, -1 for everybody else.</summary>
    public static int MyTeamID => ActivePlayerMode ? (int)MySide : -1;

    /// <summary>Whoever has no side sees the match as the home side does.</summary>
    public static bool EffectiveHomeSide => !IsAway;

    public static bool EffectiveAwaySide => IsAway;

    public static MatchState State => Instance == null ? MatchState.NotStarted : netClient?.State ?? MatchState.NotStarted;

    public static bool ReplayMode => GameBootstrapper.ReplayMode;

    /// <summary>This side has answered to the current state.</summary>
    public static bool SubmittedThisTurn => netClient is { SubmittedThisTurn: true };

    public float Timescale => timescale;

    public bool TutorialActive => tutRunner is { Running: true };

    public bool IsMySide(int team) => MyTeamID >= 0 && MyTeamID == team;
}
