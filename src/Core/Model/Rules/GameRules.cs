namespace Zendria.Core.Model;

/// <summary>
/// Everything about a match that can be tuned. The values here are a complete set, but not the one that is played: that is
/// DataFiles/default-rules.json, see <see cref="LoadShipped"/>.
/// </summary>
public sealed partial class GameRules : GameEntity
{
    /// <summary>The built-in rules. When default rules are set already, they take their place.</summary>
    public GameRules()
        : this(registerTypes: true)
    {
        validate();
        ReplaceDefault();
    }

    public GameRules(JObject node)
        : this(registerTypes: false) => DeserializeFromJSON(node);

    public GameRules(ByteBuffer bb)
        : this(registerTypes: false) => DeserializeFromBinary(bb);

    private GameRules(bool registerTypes)
    {
        if (registerTypes)
        {
            foreach (var type in _playerTypes)
                _playerTypesByTag.Add(type.Tag, type);
        }
    }

    /// <summary>Seconds in which both sides plan.</summary>
    public int TurnTime { get; set; } = 20;

    /// <summary>Seconds of a match.</summary>
    public int GameTime { get; set; } = 600;

    public int IntroTime { get; private set; } = 10;

    public int PostGoalTime { get; private set; } = 5;

    /// <summary>Seconds of pause that each side has.</summary>
    public int PlayerPauseTime { get; private set; } = 30;

    /// <summary>Tiles across.</summary>
    public int FieldWidth { get; private set; } = 9;

    /// <summary>Tiles from goal to goal. Row 0 is the away side's goal line.</summary>
    public int FieldLength { get; private set; } = 16;

    public int GoalWidth { get; private set; } = 3;

    public int PenaltyWidth { get; private set; } = 5;

    /// <summary>Rows. The penalty kick reaches exactly two.</summary>
    public int PenaltyLength { get; private set; } = 2;

    public int UpLowFly { get; private set; } = 1;

    public int DownLowFly { get; private set; } = 1;

    /// <summary>Only a goalkeeper may stand in his own goal area.</summary>
    public bool PreventBunkering { get; private set; } = true;

    public bool GoalkeeperLobImmunity { get; private set; } = true;

    public bool TeammatesDontInterceptLob { get; private set; } = true;

    public bool StationaryLobIntercept { get; private set; } = true;

    /// <summary>Only defensive types may stand in their own penalty area.</summary>
    public bool OnlyDefendersInPenaltyArea { get; private set; } = true;

    public bool XPEnabled { get; private set; } = true;

    /// <summary>Most power-up points a side can hold. 0 switches power-ups off.</summary>
    public int PowerupPtsMax { get; set; } = 5;

    public int PowerupPtsDivisor { get; set; } = 1;

    public int PowerupPtsMultiplier { get; set; } = 1;

    public int PowerupPtsStart { get; set; }

    public bool PowerupsEnabled => PowerupPtsMax > 0;

    /// <summary>Players of a side on the pitch.</summary>
    public int PlayerCount { get; private set; } = 5;

    public int TeamMaxSize { get; private set; } = 100;

    /// <summary>Goalkeepers of a side, 0 or 1.</summary>
    public int Goalkeeper { get; private set; } = 1;

    public List<InitialFormationEntry> FormationEntries { get; } =
    [
        new(0, 4, 0, "atk01"),
        new(1, 2, 1, "atk01"),
        new(2, 6, 2, "def01"),
        new(3, 4, 4, "def01"),
        new(4, 4, 7, "glk01"),
    ];

    public int SquadNumberMin { get; private set; } = 1;

    public int SquadNumberMax { get; private set; } = 99;

    public MatrixMask PenaltyKickMask { get; } = DefaultMasks.PenaltyKick();

    /// <summary>For the goalkeeper who faces a penalty.</summary>
    public MatrixMask PenaltyMoveMask { get; } = DefaultMasks.PenaltyMovement();

    /// <summary>Allows nothing but standing still.</summary>
    public MatrixMask DummyMask { get; } = DefaultMasks.Standing();

    /// <summary>Kicks of each side in a regular round of the shoot-out.</summary>
    public int PenaltyShootoutRoundLength { get; } = 5;

    public int PenaltyShootoutRoundCount { get; } = 1;

    /// <summary>Most kicks of each side in sudden death.</summary>
    public int PenaltySuddenDeathMax { get; } = 10;

    /// <summary>The rules that the game comes with, read anew each time: whoever gets them may change them.</summary>
    public static GameRules LoadShipped() => new(JsonText.ParseObject(Util.loadDataAsset("DataFiles/default-rules")));

    /// <returns>Whether the file held valid rules. If not, these rules may be half read.</returns>
    public bool LoadFromFile(string fileName)
    {
        try
        {
            DeserializeFromJSON(JsonText.ParseObject(File.ReadAllText(fileName)));
            return Valid;
        }
        catch (Exception)
        {
            return false;
        }
    }
}
