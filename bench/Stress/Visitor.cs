using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.MatchScene.Control;
using Zendria.Client.Services.Localisation;
using Zendria.Client.Tests.MatchScene;
using Zendria.Client.Tutorial;
using Zendria.Engine.Input;

namespace Zendria.Bench.Stress;

/// <summary>
/// Somebody in front of the game. He plays match after match in one arena and looks at other screens in between;
/// whoever is curious also presses whatever he finds there.
/// </summary>
internal sealed class Visitor(RunningGame game, Random chance, bool isCurious)
{
    public const string PlayedMatch = "matches played to their end";

    /// <summary>The first one that costs something.</summary>
    private const int Arena = 2;

    /// <summary>Longer than any state of a match, and than any screen that leads on by itself.</summary>
    private const float LongestStandstill = 100;

    // What is in there ends the game, changes its language or opens a browser.
    private static readonly HashSet<string> s_untouched = ["settings", "about", "debug-flags", "old-login", "register", "replays", "user-profile"];

    private readonly ScriptedUser _manager = new();
    private string _seen = "";
    private float _seenSince;
    private float _nextPress;
    private int _lastDialog = -1;
    private DateTime _triedBackend;

    /// <summary>He finishes what he has begun, and begins nothing new.</summary>
    public bool IsTired { get; set; }

    /// <summary>How often he has seen or done something.</summary>
    public Dictionary<string, int> Diary { get; } = [];

    /// <summary>For a while, whatever he does leads nowhere.</summary>
    public bool IsStuck => Now - _seenSince > LongestStandstill;

    /// <summary>Home is open, and nothing else wants his attention.</summary>
    public bool IsHome => game is { IsInMatch: false, Place: "play" } && !UIManager.DialogMgr.HasDialogs && !UIManager.Fader.IsAnimating && !Guide.Running;

    /// <summary>Presses of the first screen's button since the last log-in, and since the backend was killed last.</summary>
    public int Retries { get; private set; }

    public string Situation => $"{game.Place}, turn {(game.IsInMatch ? DoZiriVadeded.netClient?.TurnID : null)}, box {UIManager.DialogMgr.ActiveDialogUID}";

    private float Now => game.App.Clock.RealTime;

    private static TutorialRunner Guide => RunningGame.Hub.tutorialRunner;

    public void Act()
    {
        Watch();
        if (game.IsInMatch && !Guide.Running) _manager.Act();
        if (Now < _nextPress || UIManager.Fader.IsAnimating) return;
        _nextPress = Now + 0.3f + chance.NextSingle();
        if (UIManager.DialogMgr.DialogActive) AnswerBox();
        else if (Guide.Running) Follow();
        else if (!game.IsInMatch) LookAround(game.Place);
        else if (DoZiriVadeded.netClient is null or { State: >= MatchState.MatchOver }) PressAnything();
    }

    private void Watch()
    {
        var situation = Situation;
        if (situation == _seen) return;
        if (!game.IsInMatch && !_seen.StartsWith(game.Place, StringComparison.Ordinal)) Note("screens");
        if (game.Place == "play") Retries = 0;
        if (game.Place == "match MatchOver" && !_seen.StartsWith("match MatchOver", StringComparison.Ordinal)) Note(PlayedMatch);
        if (game.Place == "match MatchAborted" && !_seen.StartsWith("match MatchAborted", StringComparison.Ordinal)) Note("matches broken off");
        (_seen, _seenSince) = (situation, Now);
    }

    private void AnswerBox()
    {
        var texts = UIManager.DialogMgr.Object.GetComponentsInChildren<Label>().Select(static label => label.Text).ToList();
        if (_lastDialog != UIManager.DialogMgr.ActiveDialogUID) Note("box: " + string.Join(" / ", texts).Replace('\n', ' '));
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
                if (PressAnything()) NoteRetry();
                break;
            case "play" when IsTired: break;
            case "play" when chance.Next(3) > 0: Play(); break;
            case "play" or "store" or "team" or "real-leagues" or "friends" when !isCurious || chance.Next(4) == 0: PressTab(); break;
            case "first-time" or "post-match" or "rewards" or "arena-unlock" or "group-scores" or "divisions": PressAnything(); break;
            default:
                if (!isCurious || IsTired || s_untouched.Contains(screen) || chance.Next(4) == 0 || !PressAnything()) game.Press(Key.Escape);
                break;
        }
    }

    private void NoteRetry()
    {
        var backend = game.BackendStart;
        Retries = backend == _triedBackend ? Retries + 1 : 1;
        _triedBackend = backend;
        Note($"Retry pressed, number {Retries} in a row");
    }

    private void Play()
    {
        var arenas = UIManager.FindPanel<PlayPanel>("play")!.arenaCarousel;
        if (arenas.ItemControllers.ElementAtOrDefault(Arena) is not ArenaItem card) return;
        if (game.CanBePressed(card.btnPlay)) game.Press(card.btnPlay);
        else arenas.ScrollTo(Arena);
    }

    private void PressTab()
    {
        var tabs = RunningGame.Hub.tabSwitcher!.Buttons;
        game.Press(tabs[IsTired ? 2 : chance.Next(tabs.Count)]);
    }

    private bool PressAnything()
    {
        var buttons = game.Buttons;
        if (buttons.Count == 0) return false;
        game.Press(buttons[chance.Next(buttons.Count)]);
        return true;
    }

    private void Note(string what) => Diary[what] = Diary.GetValueOrDefault(what) + 1;
}
