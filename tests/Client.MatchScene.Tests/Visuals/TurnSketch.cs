/*
 * Builds turns for the keyframe tests without simulating them. The constructor makes a match of
 * two minimal teams and a standing line for everybody; Run, Ball and Tell then replace or add
 * parts and return the sketch, so calls can be chained. Result puts the parts together as a
 * TurnResult, and Keys and BallKeys call it to build the timelines under test. What is to appear
 * in them must therefore be written down before.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client.MatchScene.Visuals.Playback;
using Zendria.Client.MatchScene.Visuals.Players;
using Zendria.Core.Simulation.Results;

namespace Zendria.Client.MatchScene.Tests.Visuals;

/// <summary>A turn written down by hand: whoever isn't mentioned stands still.</summary>
internal sealed class TurnSketch
{
    /// <summary>
    /// By side, then by the player's number in the match.
    /// </summary>
    private readonly PlayerTimeline[][] _lines;
    /// <summary>
    /// By step; Tell lengthens it as needed, so it may be shorter than the turn.
    /// </summary>
    private readonly List<List<GameplayEvent>> _events = [];
    private BallTimeline _ball;

    public TurnSketch()
    {
        var rules = GameRules.LoadShipped();
        UserTeam.CreateMinimalTeam(rules, "Home", out var home, out var homeFormation);
        UserTeam.CreateMinimalTeam(rules, "Away", out var away, out var awayFormation);
        Match = new MatchSnapshot(rules, home, homeFormation, away, awayFormation);
        Wrangler = new PlayerWrangler { match = Match };
        // Needs the match, as everybody's line starts at his place in it.
        _lines = [Idle(0), Idle(1)];
        _ball = new BallTimeline(Match);
    }

    public MatchSnapshot Match { get; }

    public PlayerWrangler Wrangler { get; }

    public TurnResultType Type { get; init; }

    /// <summary>One cell for each step, such as "4,8 4,7". "&gt;x,y" behind a cell is a low kick, "^x,y" a lob, "!" a movement, "*" the ball.</summary>
    public TurnSketch Run(string code, string steps)
    {
        var player = Find(code);
        _lines[player.MatchTeamID][player.MatchPlayerID] = Line(steps);
        return this;
    }

    /// <summary>By step: {"kicked":true,...}; see the ball's stored form.</summary>
    public TurnSketch Ball(params JObject[] slices)
    {
        _ball = new BallTimeline(Match, new JObject { ["startX"] = 0, ["startY"] = 0, ["slices"] = new JArray(slices) });
        return this;
    }

    /// <summary>
    /// Empty steps are filled in up to the wanted one: an event at step 3 in a new sketch leaves
    /// steps 0 to 2 without events. Several events of one step keep the order of the calls.
    /// </summary>
    public TurnSketch Tell(int step, GameplayEventType kind, string code)
    {
        while (_events.Count <= step) _events.Add([]);
        var player = Find(code);
        _events[step].Add(new GameplayEvent(new JObject
        {
            ["type"] = kind.ToString(), ["posX"] = 0, ["posY"] = 0, ["teamID"] = player.MatchTeamID,
            ["playerID"] = player.MatchPlayerID, ["XP"] = 0, ["multi"] = 1, ["visible"] = true,
        }));
        return this;
    }

    public TurnResult Result() => new(
        Match, [[], []], _lines, _ball, [new MatchSnapshot.TeamStats(), new MatchSnapshot.TeamStats()], _events, Type, [0, 0]);

    /// <summary>
    /// The number of steps is given apart from the line and may exceed its cells; the angle is the
    /// facing at the start.
    /// </summary>
    public PlayerAnimationTimeline Keys(string code, int steps, float angle = 0)
    {
        var (player, turn) = (Find(code), Result());
        return new PlayerAnimationTimeline(
            turn, View(player), turn.PlayerLines[player.MatchTeamID][player.MatchPlayerID], turn.BallLine, steps, angle);
    }

    /// <summary>
    /// The ball's keys need those of the players, since a carried ball follows its owner. Their
    /// number of steps is the longest player's line, not the ball's: three cells and five slices
    /// give 3.
    /// </summary>
    public BallAnimationTimeline BallKeys(Vector3 from)
    {
        var turn = Result();
        var steps = turn.PlayerLines.SelectMany(side => side).Max(line => line.Length);
        var lines = turn.PlayerLines.Select((side, team) => side.Select((line, i) =>
            new PlayerAnimationTimeline(turn, View(Match.GetPlayer(team, i)!), line, turn.BallLine, steps, 0)).ToArray()).ToArray();
        return new BallAnimationTimeline(turn, turn.BallLine, lines, from);
    }

    public PlayerManager View(PlayerInstance player) => new() { wrangler = Wrangler, MatchCode = player.MatchCode };

    /// <summary>
    /// A mistyped code fails here by name instead of as a null later.
    /// </summary>
    public PlayerInstance Find(string code) => Match.GetPlayerByMatchCode(code) ?? throw new ArgumentException(code);

    /// <summary>
    /// One cell is enough for a player who stands still.
    /// </summary>
    private PlayerTimeline[] Idle(int team) => [.. Enumerable.Range(0, Match.Rules.PlayerCount)
        .Select(i => Match.GetPlayer(team, i)!).Select(player => Line($"{player.PosX},{player.PosY}"))];

    private static PlayerTimeline Line(string steps)
    {
        var slices = new JArray(steps.Split(' ').Select((step, t) => Slice(step, t)));
        return new PlayerTimeline(new JObject { ["startX"] = 0, ["startY"] = 0, ["slices"] = slices });
    }

    /// <summary>
    /// "4,8&gt;7,8" becomes the cell 4,8 with a low kick to 7,8; "4,7!" a movement to 4,7 with
    /// -1,-1 for no kick. The marks are cut off the end first, because the numbers couldn't be
    /// parsed with them, so they have to stand behind everything else.
    /// </summary>
    private static JObject Slice(string step, int t)
    {
        var parts = step.TrimEnd('!', '*').Split('>', '^');
        var (cell, kick) = (parts[0].Split(','), parts.Length > 1 ? parts[1].Split(',') : ["-1", "-1"]);
        return new JObject
        {
            ["T"] = t, ["movement"] = step.Contains('!'), ["skip"] = false, ["ball"] = step.Contains('*'), ["powerup"] = -1,
            ["kicking"] = step.Contains('>') ? "Low" : step.Contains('^') ? "High" : "No",
            ["posX"] = int.Parse(cell[0]), ["posY"] = int.Parse(cell[1]), ["kickX"] = int.Parse(kick[0]), ["kickY"] = int.Parse(kick[1]),
        };
    }
}
