using System.Numerics;
using Zendria.Client.MatchScene.Visuals;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Core.Model;
using Zendria.Core.Simulation;
using Zendria.Engine.Graphics;

namespace Zendria.Client.MatchScene.Control;

// What the scene's parts read of the controller.
public sealed partial class DoZiriVadeded
{
    public StadiumInfo stadiumInfo { get => Need(field); private set; }

    /// <summary>By column and row.</summary>
    public GroundTileData[][] tiles { get; private set; } = [];

    /// <summary>The user's players, the nearest to the ball first. Empty for spectators.</summary>
    public PlayerInstance[] myPlayers { get; private set; } = [];

    public PlayerInstance? prevSelectedPlayer { get; set; }

    /// <summary>By team; the shirt's colours, or plain ones when both sides would look alike.</summary>
    public TeamColors[] teamColors { get; private set; } = new TeamColors[2];

    public Color homePrimaryColor => teamColors[0].Primary;

    public Color homeSecondaryColor => teamColors[0].Secondary;

    public Color homeContrastColor => teamColors[0].Contrast;

    public Color awayPrimaryColor => teamColors[1].Primary;

    public Color awaySecondaryColor => teamColors[1].Secondary;

    public Color awayContrastColor => teamColors[1].Contrast;

    /// <summary>Where each player looked at the end of the last turn, in degrees, by team.</summary>
    public float[][] playerAngles { get; } = [[], []];

    /// <summary>How the players move through the current turn, by team.</summary>
    public PlayerAnimationTimeline[][] playerAnimationLines { get; } = [[], []];

    /// <summary>Where the ball lay at the end of the last turn.</summary>
    public Vector3 lastBallPos { get; set; }

    /// <summary>The turn that was played last, or none before the first.</summary>
    public TurnResult? currentAnim { get; private set; }

    /// <summary>The step of <see cref="currentAnim"/> that is shown.</summary>
    public int turnVis { get; private set; }

    /// <summary>The view was turned round for an away user.</summary>
    public bool flippedSides { get; private set; }

    /// <summary>0 to 2.</summary>
    public int audienceExcitement { get; set; }
}
