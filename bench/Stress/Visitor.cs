using Zendria.Client;
using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Leagues;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.Services.Localisation;
using Zendria.Client.Tutorial;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Matches;
using Zendria.Engine.Input;

namespace Zendria.Bench.Stress;

/// <summary>
/// Somebody in front of the game. He plays match after match in one arena and looks at other screens in between;
/// whoever is curious also presses whatever he finds there.
/// </summary>
/// <param name="game">What he plays with.</param>
/// <param name="chance">Decides what he presses.</param>
/// <param name="isCurious">Whether he presses everything.</param>
/// <param name="note">Hears what he sees and does.</param>
internal sealed class Visitor(RunningGame game, Random chance, bool isCurious, Action<string> note)
{
    public const string PlayedMatch = "matches played to their end", PlayedDerby = "league matches between two users played to their end", PressedRetry = "Retry pressed";

    /// <summary>Part of his situation while he plays another user in a league.</summary>
    public const string Derby = "in a league";

    /// <summary>The first one that costs something.</summary>
    private const int Arena = 2;

    private const int HomeTab = 2, LeaguesTab = 3;

    /// <summary>Seconds before a league opens in which he stays at home, and after it in which he doesn't look at the clock.</summary>
    private const int Eagerness = 25;

    /// <summary>Longer than any state of a match, and than any screen that leads on by itself.</summary>
    private const float LongestStandstill = 100;

    // What is in there ends the game, changes its language or opens a browser.
    private static readonly HashSet<string> s_untouched = ["settings", "about", "debug-flags", "old-login", "register", "replays", "user-profile"];

    // What tells of others, of the connection and of the end. All but names and numbers.
    private static readonly string[] s_messages = [.. new[]
    {
        "GAME_WAITING", "GAME_CONNECTION_PROBLEMS", "GAME_USER_TIMED_OUT", "GAME_BOTH_PLAYERS_TIMED_OUT", "GAME_USER_DISCONNECTED",
        "GAME_USER_SENT_INVALID_TURN", "GAME_INTERNAL_SERVER_ERROR", "GAME_UNKNOWN_ERROR", "GAME_VOID", "GAME_VOID_PAID", "GAME_PENALTY_NO_RESPONSE",
        "POST_REMATCH_EXPIRED", "POST_REMATCH_GONE", "POST_REMATCH_BROKEN_OFF", "POST_REMATCH_DECLINED", "POST_TIME_RAN_OUT",
        "POST_OTHER_PLAYER_DIDNT_RESPOND", "POST_OTHER_PLAYER_SAID_NO",
    }.Select(static key => LocMan.Get(key)).Select(static text => text[(text.LastIndexOf('}') + 1)..])];

    private readonly ScriptedUser _manager = new();
    private List<string> _read = [];
    private string _seen = "";
    private float _seenSince;
    private float _nextPress;
    private int _lastDialog = -1;
    private float _lastLook;
    private string? _leagueErrand;
    private string? _lastPlayed;

    /// <summary>He finishes what he has begun, and begins nothing new.</summary>
    public bool IsTired { get; set; }

    /// <summary>
    /// He comes to the arena when others do, at the full minute, so that they play each other. He joins each short league, begins
    /// nothing before it opens, and is there when it does.
    /// </summary>
    public bool MeetsOthers { get; init; }

    /// <summary>For a while, whatever he does leads nowhere.</summary>
    public bool IsStuck => Now - _seenSince > LongestStandstill;

    /// <summary>Home is open, and nothing else wants his attention.</summary>
    public bool IsHome => game is { IsInMatch: false, Place: "play" } && !UIManager.DialogMgr.HasDialogs && !UIManager.Fader.IsAnimating && !Guide.Running;

    public string Situation => $"{game.Place}{Match}, box {UIManager.DialogMgr.ActiveDialogUID}";

    private string Match => game.IsInMatch ? $" {MatchDirector.netClient?.MatchID}, turn {MatchDirector.netClient?.TurnID}, {Sides}{(IsDerby ? $" {Derby}" : "")}" : "";

    private static bool IsDerby => StaticData.masterClient?.CurrentMatchClient?.matchInfo is { Origin: MatchMakingOrigin.PrivateLeague, VorizaMatch: { IsHomeBot: false, IsAwayBot: false } };

    private static string Sides => StaticData.masterClient?.CurrentMatchClient?.matchInfo?.VorizaMatch is { } match
        ? $"{match.HomeUserId} against {match.AwayUserId}"
        : "nobody";

    private float Now => game.App.Clock.RealTime;

    private static TutorialRunner Guide => RunningGame.Hub.tutorialRunner;

    public void Act()
    {
        Watch();
        if (game.IsInMatch && !Guide.Running) _manager.Act();
        if (Now < _nextPress || UIManager.Fader.IsAnimating) return;
        // A box that is about to open would take the press.
        if (UIManager.DialogMgr is { HasDialogs: true, DialogActive: false }) return;
        _nextPress = Now + 0.3f + chance.NextSingle();
        Read();
        if (UIManager.DialogMgr.DialogActive) AnswerBox();
        else if (Guide.Running) Follow();
        else if (!game.IsInMatch) LookAround(game.Place);
        else if (MatchDirector.netClient is null or { State: >= MatchState.MatchOver }) PressAnything();
    }

    private void Watch()
    {
        // He sees nothing while his game is frozen.
        if (Now - _lastLook > 1) _seenSince += Now - _lastLook;
        _lastLook = Now;
        var situation = Situation;
        if (situation == _seen) return;
        if (!game.IsInMatch && !_seen.StartsWith(game.Place, StringComparison.Ordinal)) note("screens");
        if (game.Place == "match MatchOver" && !_seen.StartsWith("match MatchOver", StringComparison.Ordinal))
        {
            note(PlayedMatch);
            // One of the two counts it.
            if (IsDerby && StaticData.masterClient?.CurrentMatchClient is { IsHome: true } client && client.MatchID != _lastPlayed) note(PlayedDerby);
            // Penalties end it a second time.
            _lastPlayed = StaticData.masterClient?.CurrentMatchClient?.MatchID;
        }
        if (game.Place == "match MatchAborted" && !_seen.StartsWith("match MatchAborted", StringComparison.Ordinal)) note("matches broken off");
        (_seen, _seenSince) = (situation, Now);
    }

    private void Read()
    {
        List<string> texts = [.. game.App.Scenes.Active.Roots.Where(static root => root.ActiveSelf).SelectMany(static root => root.GetComponentsInChildren<Label>())
            .Select(static label => label.Text).Where(static text => s_messages.Any(text.EndsWith)).Distinct()];
        foreach (var text in texts.Except(_read)) note($"text: {text}");
        _read = texts;
    }

    private void AnswerBox()
    {
        var texts = UIManager.DialogMgr.Object.GetComponentsInChildren<Label>().Select(static label => label.Text).ToList();
        if (texts.Contains(LocMan.Get("GENUI_FINDING_LEAGUE_MATCH")) && chance.Next(100) > 0) return;
        if (_lastDialog != UIManager.DialogMgr.ActiveDialogUID) note("box: " + string.Join(" / ", texts).Replace('\n', ' '));
        _lastDialog = UIManager.DialogMgr.ActiveDialogUID;
        if (texts.Contains(LocMan.Get("GENUI_QUIT_GAME_CONFIRM"))) game.Press(Key.Escape);
        else PressAnything();
    }

    // As the guide asks for.
    private void Follow()
    {
        if (!Guide.MessagePanel.IsFullyShown) return;
        if (Guide.MessagePanel.IsNextOffered) game.Press(Guide.MessagePanel.btnNext);
        else if (Guide.blockerPanel?.corners is [var lower, _, var upper, ..]) game.Press((lower + upper) / 2);
    }

    private void LookAround(string screen)
    {
        switch (screen)
        {
            case "loading" or "matchmaking": break;
            case "login":
                if (!PressAnything()) break;
                note(PressedRetry);
                // He sees what comes of it, also on a busy computer.
                _nextPress = Now + 3;
                break;
            case "play" when IsTired: break;
            // No rematch, or two who both want one never come home.
            case "post-match" when IsTired && Find("Continue") is { } button: game.Press(button); break;
            case "play" when MeetsOthers && FindOpenOrOver() is { } league: GoTo(league, league.OpenedTo < CoreClock.UtcNow ? "Leave" : "Join"); break;
            case "play" when MeetsOthers && SecondsToLeague is > 0 and < Eagerness: break;
            case "play" when MeetsOthers && SecondsToLeague is > -Eagerness and <= 0 && FindPlayed() is { } league: GoTo(league, "Play"); break;
            case "play" when MeetsOthers && ShortLeagues.All(static league => league.OpenedTo < CoreClock.UtcNow): PressTab(LeaguesTab); break;
            case "play" when !(MeetsOthers && (DateTime.UtcNow.Second > 15 || SecondsToLeague > 0)) && chance.Next(3) > 0: Play(); break;
            case "league" when _leagueErrand is { } errand:
                _leagueErrand = null;
                // Nobody leaves his prize behind.
                if (UIManager.FindPanel<LeagueDetailsPanel>("league")!.claimPlace > 0 && Find("Prizes") is { } prize) game.Press(prize);
                else if (Find(errand) is { } button) game.Press(button);
                break;
            case "play" or "store" or "team" or "real-leagues" or "friends" when !isCurious || chance.Next(4) == 0: PressTab(); break;
            case "first-time" or "post-match" or "rewards" or "arena-unlock" or "group-scores" or "divisions": PressAnything(); break;
            default:
                if (!isCurious || IsTired || s_untouched.Contains(screen) || chance.Next(4) == 0 || !PressAnything()) game.Press(Key.Escape);
                break;
        }
    }

    private void Play()
    {
        // In two of three minutes.
        if (MeetsOthers && DateTime.UtcNow.Minute % 3 > 0 && FindPlayed() is { } league)
        {
            GoTo(league, "Play");
            return;
        }
        var arenas = UIManager.FindPanel<PlayPanel>("play")!.arenaCarousel;
        if (arenas.ItemControllers.ElementAtOrDefault(Arena) is not ArenaItem card) return;
        if (game.CanBePressed(card.btnPlay)) game.Press(card.btnPlay);
        else arenas.ScrollTo(Arena);
    }

    private void GoTo(SimplePrivateLeague league, string errand)
    {
        _leagueErrand = errand;
        LeagueDetailsPanel.Open(league);
    }

    private Button? Find(string name) => game.Buttons.Find(button => button.Object.Name == name);

    private static IEnumerable<SimplePrivateLeague> ShortLeagues => StaticData.masterClient?.PrivateLeagues.PrivateLeagues.Where(static league => league.LeagueName == RichWorld.League) ?? [];

    /// <summary>Until the next one of his own opens; below 0 since the present one has. None when he is in neither.</summary>
    private static double? SecondsToLeague => ShortLeagues.Where(static league => IsHis(league) && CoreClock.UtcNow < league.OpenedTo)
        .Select(static league => (double?)(league.OpenedFrom - CoreClock.UtcNow).TotalSeconds).Max();

    private static bool IsHis(SimplePrivateLeague league) => StaticData.masterClient!.PrivateLeagues.IsUserIn(league.Id);

    /// <summary>One that he can join now, or one of his own that is over.</summary>
    private static SimplePrivateLeague? FindOpenOrOver() => ShortLeagues.FirstOrDefault(static league => IsHis(league)
        ? league.OpenedTo < CoreClock.UtcNow
        : league.RegistrationAvailableFrom <= CoreClock.UtcNow && CoreClock.UtcNow < league.RegistrationAvailableTo);

    private static SimplePrivateLeague? FindPlayed() =>
        ShortLeagues.FirstOrDefault(static league => IsHis(league) && league.OpenedFrom <= CoreClock.UtcNow && CoreClock.UtcNow < league.OpenedTo);

    private void PressTab()
    {
        var tabs = RunningGame.Hub.tabSwitcher!.Buttons.Count;
        PressTab(IsTired || SecondsToLeague is > -Eagerness and < Eagerness ? HomeTab : chance.Next(tabs));
    }

    private void PressTab(int tab) => game.Press(RunningGame.Hub.tabSwitcher!.Buttons[tab]);

    private bool PressAnything()
    {
        var buttons = game.Buttons;
        if (buttons.Count == 0) return false;
        game.Press(buttons[chance.Next(buttons.Count)]);
        return true;
    }
}
