using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Records.Matches;
using Zendria.Core.Simulation;
using Zendria.Core.Simulation.Bots;
using Zendria.Core.Simulation.Results;

namespace Zendria.Support.Online;

/// <summary>Plays one side of a match with nothing but requests, as the game does: it polls, confirms states, plans and submits.</summary>
public sealed class ScriptedSide(TestPlayer player)
{
    private readonly NormalAI _planner = new(NormalAI.PlayMode.Normal);
    private MatchSnapshot? _match;
    private int _requests;

    public TestPlayer Player => player;

    /// <summary>As the last reply with a match had it.</summary>
    public VorizaMatch Record { get; private set; } = null!;

    public string Id => Record.Id;

    public int Side => Record.HomeUserId == player.Id ? 0 : 1;

    public MatchState State => (MatchState)Record.MatchState.State;

    public VorizaMatchRewards? Rewards => Side == 0 ? Record.MatchState.HomeRewards : Record.MatchState.AwayRewards;

    /// <summary>Every so many repeatable requests a reply gets lost, and the request is sent again. 0 for never.</summary>
    public int LosesEvery { get; set; }

    /// <summary>Turns after which the own result of the turn isn't the backend's.</summary>
    public int Differences { get; private set; }

    /// <returns>False while nobody is found.</returns>
    public bool Search(string path = "game/find-match?arenaId=0")
    {
        var match = player.Get(path).Data()["match"];
        if (match != null) Join(match);
        return match != null;
    }

    public void Join(JToken match)
    {
        _match = null;
        Record = RecordJson.Read<VorizaMatch>(match);
    }

    /// <summary>Looks where the match is, and does what is to be done there.</summary>
    public void Act()
    {
        var state = player.Get($"match/check-state?matchId={Id}").Data();
        if ((state.IntValue("state"), state.IntValue("turn-id")) != ((int)State, Record.MatchState.TurnId)) Refresh();
        if (state[Side == 0 ? "home-responded" : "away-responded"]!.BoolValue()) return;
        if (State == MatchState.NotStarted) Send("match/start", 0);
        else if (State == MatchState.TurnStaging) Send("match/submit-turn", Record.MatchState.TurnId + 1, ("turn", Plan()));
        else if (State < MatchState.MatchOver) Send("match/skip", Record.MatchState.TurnId);
    }

    public void WakeBot() => player.Post("match/bot-submit", Form(Record.MatchState.TurnId)).Data();

    public void Refresh() => Take(player.Get($"match/{Id}"));

    public HttpAnswer Leave() => player.Get($"match/leave?matchId={Id}");

    public VorizaMatchState VoteForShootout(bool wanted) => RecordJson.Read<VorizaMatchState>(
        player.Post("match/activate-penalty", ("matchId", Id), ("activate", $"{wanted}")).Data()["match-state"]!);

    public HttpAnswer AnswerRematch(bool wanted) => player.Post("match/rematch", ("matchId", Id), ("activate", $"{wanted}"));

    public void Send(string path, int turnId, params IEnumerable<(string, string)> more)
    {
        List<(string, string)> form = [.. Form(turnId), .. more];
        if (LosesEvery > 0 && ++_requests % LosesEvery == 0) player.Post(path, form);
        Take(player.Post(path, form));
    }

    public string Plan()
    {
        if (!_planner.IsInitialized) _planner.Initialize(Side == 0 ? _match!.HomeTeam : _match!.AwayTeam, _match, (UserSide)Side);
        _match!.ResetQueues();
        _planner.PlayTurn([.. Enumerable.Range(0, _match.Rules.PlayerCount).Select(_ => new PlayerAction())]);
        var turn = _match.SerializeActionsToJSON(Side == 0, Side == 1).ToString(Newtonsoft.Json.Formatting.None);
        _match.ResetQueues();
        return turn;
    }

    private (string, string)[] Form(int turnId) =>
        [("matchId", Id), ("stateNumber", $"{(int)State}"), ("stateName", $"{State}"), ("turnId", $"{turnId}")];

    /// <summary>The own match goes on by the turn's result alone, and has to come out like the backend's.</summary>
    private void Take(HttpAnswer answer)
    {
        Record = RecordJson.Read<VorizaMatch>(answer.Data()["match"]!);
        if (ByteBuffer.DecompressBase64(Record.MatchSnapshot) is not { } data) return;
        if (_match is null)
        {
            _match = new MatchSnapshot(data);
            return;
        }
        if (Record.TurnResult is { } text && _match.TurnID < Record.MatchState.TurnId)
        {
            new TurnResult(_match, new ByteBuffer(Convert.FromBase64String(text))).ApplyTo(_match);
            if (_match.GetStateHash() != new MatchSnapshot(data).GetStateHash()) Differences++;
            data.Rewind();
        }
        _match.DeserializeCompleteStateFromBinary(data);
    }
}
