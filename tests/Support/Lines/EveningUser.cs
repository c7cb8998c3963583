using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Matchmaking;
using Zendria.Client.FrontEnd.PostMatch;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.Metagame;
using Zendria.Engine;
using static Zendria.Client.MatchNetwork.Client.GenericNetworkClient;

namespace Zendria.Support.Lines;

/// <summary>
/// Somebody in front of an <see cref="EnclosedGame"/>. By himself he does what keeps an evening going: he plans, ends his turns, closes
/// boxes that only tell something, and comes home from a result. Whatever else he does, he is told.
/// </summary>
internal sealed partial class EveningUser(GameApp app, Random chance, Action<string, string> tell)
{
    /// <summary>Steps between two looks at the screen.</summary>
    private const int Pause = 6;

    /// <summary>Seconds in which he reads a box, plans a turn, looks at a result, and has to answer a question.</summary>
    private const float Reading = 1.5f, Planning = 2, Looking = 8, Thinking = 60;

    /// <summary>Seconds. The time for a rematch is the longest.</summary>
    private const float LongestWait = 150;

    /// <summary>How the names of both begin.</summary>
    public const string Friend = "Evening";

    private static readonly string[] s_openEnds = ["Waiting for the other manager", "Looking for"];

    private readonly TurnPlanner _planner = new(chance);
    private readonly ScreenReader _reader = new(tell);
    private MatchDirector? _scene;

    /// <summary>His last one, and the last of which he has seen the end.</summary>
    private MatchInfo? _match, _ended;

    /// <summary>The last one that his game has told him of.</summary>
    private string _found = "";

    private (string Place, float Since) _place = ("", 0);
    private float _boxSince;
    private int _box = -1;
    private bool _isPatient;
    private int _steps;

    /// <summary>Seconds of the turn that are left when he ends it, if he was told so; 0 leaves it to the clock.</summary>
    private int? _endsTurnAt;

    private bool _wantsPowerup;

    /// <summary>He wants what he is about to be asked about.</summary>
    private bool _agrees;

    /// <summary>He goes home: he wants no shoot-out and no rematch, and waits for nothing that he can end.</summary>
    private bool _isTired;

    private float Now => app.Clock.RealTime;

    private static UIManager? Hub => UIManager.instance;

    private static FriendsList.Friend? Other => StaticData.masterClient?.Friends.FirstOrDefault(static friend => friend.Username.StartsWith(Friend, StringComparison.Ordinal));

    private bool IsInMatch => app.Scenes.ActiveIndex != StaticData.CLIENT_SCENE_ID;

    private string Place => IsInMatch ? $"match {MatchDirector.netClient?.State}" : Hub?.CurrentPanel?.Tab.tabName ?? "nowhere";

    private bool HasStayed(float seconds) => Now - _place.Since > seconds;

    public void Live()
    {
        if (StaticData.masterClient?.CurrentMatchClient is { Spectator: false, MatchID: { } match } && match != _found) tell("finds", _found = match);
        // Behind the last curtain nothing can be pressed.
        if (++_steps % Pause != 0 || Hub is null || StaticData.killingTime) return;
        if (Place != _place.Place)
        {
            // Whoever leaves comes home without one.
            if (Place == "post-match" || _place.Place == "match MatchOver" && !IsInMatch) TellResult();
            _place = (Place, Now);
            tell("place", Place);
        }
        _reader.Read(IsInMatch);
        if (IsInMatch) Listen();
        if (UIManager.Fader.IsAnimating) return;
        if (UIManager.DialogMgr.DialogActive) LookAtBox();
        else _box = -1;
        // He may have agreed to close the game.
        if (StaticData.killingTime) return;
        if (IsInMatch) Play();
        else if (!UIManager.DialogMgr.DialogActive) GoOn();
    }

    private static string Describe(MatchInfo match) =>
        match.IsVoid || match.IsCanceled() ? "void" : match.IsWin(match.MySide) ? "won" : match.IsLoss(match.MySide) ? "lost" : "drawn";

    private void TellResult()
    {
        if (_match is not { } match) return;
        tell("result", $"{Describe(match)} {match.Snapshot.HomeScore}:{match.Snapshot.AwayScore} {match.ID}");
    }

    /// <summary>To what the opponent says and shows.</summary>
    private void Listen()
    {
        if (MatchDirector.Instance is not { Enabled: true } scene || scene == _scene) return;
        _scene = scene;
        scene.gameClientEvent += news =>
        {
            if (news.type is ClientEventType.ChatReceived or ClientEventType.EmoteReceived) tell("gets", news.message);
        };
    }

    private void LookAtBox()
    {
        var boxes = UIManager.DialogMgr;
        if (boxes.ActiveDialogUID != _box) (_box, _boxSince, _isPatient) = (boxes.ActiveDialogUID, Now, true);
        if (Now - _boxSince < Reading) return;
        _agrees &= _reader.BoxType == "Question";
        // An opponent or a friend may take his time. Whatever else is awaited has an end.
        if (_isPatient && Now - _boxSince > LongestWait && _reader.BoxType == "Spinner" && !s_openEnds.Any(_reader.BoxText.StartsWith))
        {
            _isPatient = false;
            tell("waits", _reader.BoxText);
        }
        switch (_reader.BoxType)
        {
            case "Message":
                tell("reads", _reader.BoxText);
                boxes.OnMessageBoxOK();
                break;
            case "Question" when _agrees: boxes.OnQuestionBoxYes(); break;
            case "Spinner" when _isTired && Now - _boxSince > Looking: Do("call off", boxes.OnSpinnerBoxCancel); break;
            case "Question" when _isTired || Now - _boxSince > Thinking: Do("no", boxes.OnQuestionBoxNo); break;
            case "Request" when _isTired || Now - _boxSince > Thinking: Do("no", boxes.OnRequestReject); break;
        }
    }

    /// <summary>He looks at what it brings before he does anything else.</summary>
    private void Do(string what, Action deed)
    {
        _place = (_place.Place, Now);
        tell("does", what);
        deed();
    }

    private void Play()
    {
        if (MatchDirector.Instance is not { Enabled: true } scene || MatchDirector.netClient is not { } client) return;
        if (StaticData.masterClient?.CurrentMatchClient?.matchInfo is { } match && match != _match && match.ID == client.MatchID)
        {
            _match = match;
            tell("plays", match.ID);
        }
        if (_match != _ended && client.State >= MatchState.MatchOver && client is not VorizaNetworkClient { IsUndecided: true })
        {
            _ended = _match;
            tell("sees", $"the end of {_match?.ID}");
        }
        switch (client.State)
        {
            case MatchState.TurnStaging when client.CanStillSubmit && HasStayed(Planning):
                _planner.Plan(client);
                if (_wantsPowerup) UsePowerup(client);
                if (_endsTurnAt is { } end && client.StateTimeRemaining > end || _endsTurnAt == 0) break;
                _endsTurnAt = null;
                scene.turnPanel.OnSubmit();
                break;
            case MatchState.Intro or MatchState.PostGoal when client.CanStillSubmit && HasStayed(Planning): scene.turnPanel.OnSubmit(); break;
            case MatchState.MatchOver when _isTired && scene.shootoutConfirmation.IsOpen: Do("no to penalties", scene.OnShootoutNo); break;
            case MatchState.MatchOver when _isTired && scene.rematchConfirmation.IsOpen: Do("no to a rematch", scene.OnRematchtNo); break;
            case MatchState.MatchOver or MatchState.MatchAborted when client.CanStillSubmit && IsThrough(scene) && HasStayed(Looking): Do("goes on", scene.turnPanel.OnSubmit); break;
        }
        if (client.State != MatchState.TurnStaging) _endsTurnAt = null;
    }

    /// <summary>If anybody has one that he can pay and that fits his order.</summary>
    private void UsePowerup(GenericNetworkClient client)
    {
        var match = MatchDirector.match;
        var players = Enumerable.Range(0, match.Rules.PlayerCount).Select(i => match.GetPlayer(MatchDirector.MyTeamID, i)).OfType<PlayerInstance>();
        foreach (var player in players.Where(static player => player.CanActivatePowerup(prepPhase: true, out _)))
        {
            var order = new PlayerAction(player.Action) { PowerupID = player.BasePlayer.Type.Powerup.ID };
            if (!match.IsActionValid(player, order)) continue;
            player.ApplyAction(order);
            client.UpdateActionPreview(player);
            tell("does", "uses a power-up");
            _wantsPowerup = false;
            return;
        }
    }

    /// <summary>Whoever is asked something, or waits for an answer, stays.</summary>
    private bool IsThrough(MatchDirector scene) => _isTired || !scene.shootoutConfirmation.IsOpen && !scene.rematchConfirmation.IsOpen && !scene.othersAnswer.HasText;

    /// <summary>From wherever he is, home.</summary>
    private void GoOn()
    {
        if (Hub is not { CurrentPanel: { Tab.Animating: false } screen }) return;
        switch (Place)
        {
            case "login" when HasStayed(Looking): PressOn(screen); break;
            case "play" or "login" or "loading" or "nowhere": break;
            case "matchmaking" when _isTired && StaticData.masterClient is { HasActiveMatchClient: false } && HasStayed(Looking): Do("call off", () => ((MatchmakingPanel)screen).OnCancel(true)); break;
            case "matchmaking": break;
            case "post-match" when HasStayed(Looking): Do("goes on", ((PostMatchPanel)screen).OnContinue); break;
            case "post-match": break;
            case "arena-unlock" when HasStayed(Looking): ((ArenaUnlockingPanel)screen).OnContinue(); break;
            default:
                if (HasStayed(Planning) && !PressOn(screen)) screen.HandleBack();
                break;
        }
    }

    /// <summary>What celebrates something has one button, which leads on. So has the start without a connection.</summary>
    private static bool PressOn(ManagedPanel screen)
    {
        if (screen.Object.GetComponentsInChildren<Button>().FirstOrDefault(static button => button.Object.Name is "Continue" or "Retry" && button.IsInteractable) is not { } on) return false;
        on.Click();
        return true;
    }
}
