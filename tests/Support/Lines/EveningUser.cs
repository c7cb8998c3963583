using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Matchmaking;
using Zendria.Client.FrontEnd.PostMatch;
using Zendria.Client.MatchNetwork.Client;
using Zendria.Client.MatchScene.Control;
using Zendria.Engine;

namespace Zendria.Support.Lines;

/// <summary>
/// Somebody in front of an <see cref="EnclosedGame"/>. By himself he does what keeps an evening going: he plans, ends his turns, closes
/// boxes that only tell something, and comes home from a result. Whatever else he does, he is told.
/// </summary>
internal sealed partial class EveningUser(GameApp app, Random chance, Action<string, string> tell)
{
    /// <summary>Steps between two looks at the screen.</summary>
    private const int Pause = 6;

    /// <summary>Seconds in which he reads a box, plans a turn, and looks at a result.</summary>
    private const float Reading = 1.5f, Planning = 2, Looking = 8;

    /// <summary>How the names of both begin.</summary>
    public const string Friend = "Evening";

    private readonly TurnPlanner _planner = new(chance);
    private readonly ScreenReader _reader = new(tell);
    private (string Place, float Since) _place = ("", 0);
    private float _boxSince;
    private int _box = -1;
    private int _steps;

    /// <summary>Seconds of the turn that are left when he ends it, if he was told so; 0 leaves it to the clock.</summary>
    private int? _endsTurnAt;

    /// <summary>He wants what he is about to be asked about.</summary>
    private bool _agrees;

    /// <summary>He goes home: he wants no shoot-out and no rematch, and waits for nothing that he can end.</summary>
    private bool _isTired;

    private float Now => app.Clock.RealTime;

    private static UIManager? Hub => UIManager.instance;

    private bool IsInMatch => app.Scenes.ActiveIndex != StaticData.CLIENT_SCENE_ID;

    private string Place => IsInMatch ? $"match {MatchDirector.netClient?.State}" : Hub?.CurrentPanel?.Tab.tabName ?? "nowhere";

    private bool HasStayed(float seconds) => Now - _place.Since > seconds;

    public void Live()
    {
        if (++_steps % Pause != 0 || Hub is null) return;
        if (Place != _place.Place)
        {
            _place = (Place, Now);
            tell("place", Place);
        }
        _reader.Read(IsInMatch);
        if (UIManager.Fader.IsAnimating) return;
        if (UIManager.DialogMgr.DialogActive) LookAtBox();
        if (IsInMatch) Play();
        else if (!UIManager.DialogMgr.DialogActive) GoOn();
    }

    private void LookAtBox()
    {
        var boxes = UIManager.DialogMgr;
        if (boxes.ActiveDialogUID != _box) (_box, _boxSince) = (boxes.ActiveDialogUID, Now);
        if (Now - _boxSince < Reading) return;
        _agrees &= _reader.BoxType == "Question";
        switch (_reader.BoxType)
        {
            case "Message": boxes.OnMessageBoxOK(); break;
            case "Question" when _agrees: boxes.OnQuestionBoxYes(); break;
            case "Spinner" when _isTired && Now - _boxSince > Looking: boxes.OnSpinnerBoxCancel(); break;
            case "Question" when _isTired: boxes.OnQuestionBoxNo(); break;
            case "Request" when _isTired: boxes.OnRequestReject(); break;
        }
    }

    private void Play()
    {
        if (MatchDirector.Instance is not { Enabled: true } scene || MatchDirector.netClient is not { } client) return;
        switch (client.State)
        {
            case MatchState.TurnStaging when client.CanStillSubmit && HasStayed(Planning):
                _planner.Plan(client);
                if (_endsTurnAt is { } end && client.StateTimeRemaining > end || _endsTurnAt == 0) break;
                _endsTurnAt = null;
                scene.turnPanel.OnSubmit();
                break;
            case MatchState.Intro or MatchState.PostGoal when client.CanStillSubmit && HasStayed(Planning): scene.turnPanel.OnSubmit(); break;
            case MatchState.MatchOver when _isTired && scene.shootoutConfirmation.IsOpen: scene.OnShootoutNo(); break;
            case MatchState.MatchOver when _isTired && scene.rematchConfirmation.IsOpen: scene.OnRematchtNo(); break;
            case MatchState.MatchOver or MatchState.MatchAborted when client.CanStillSubmit && IsThrough(scene) && HasStayed(Looking): scene.turnPanel.OnSubmit(); break;
        }
        if (client.State != MatchState.TurnStaging) _endsTurnAt = null;
    }

    /// <summary>Whoever is asked something, or waits for an answer, stays.</summary>
    private bool IsThrough(MatchDirector scene) => _isTired || !scene.shootoutConfirmation.IsOpen && !scene.rematchConfirmation.IsOpen && !scene.othersAnswer.HasText;

    /// <summary>From wherever he is, home.</summary>
    private void GoOn()
    {
        if (Hub is not { CurrentPanel: { Tab.Animating: false } screen }) return;
        switch (Place)
        {
            case "play" or "login" or "loading" or "nowhere": break;
            case "matchmaking" when _isTired && StaticData.masterClient is { HasActiveMatchClient: false } && HasStayed(Looking): ((MatchmakingPanel)screen).OnCancel(true); break;
            case "matchmaking": break;
            case "post-match" when HasStayed(Looking): ((PostMatchPanel)screen).OnContinue(); break;
            case "post-match": break;
            default:
                if (HasStayed(Planning) && !PressOn(screen)) screen.HandleBack();
                break;
        }
    }

    /// <summary>What celebrates something has one button, which leads on.</summary>
    private static bool PressOn(ManagedPanel screen)
    {
        if (screen.Object.GetComponentsInChildren<Button>().FirstOrDefault(static button => button.Object.Name is "Continue" && button.IsInteractable) is not { } on) return false;
        on.Click();
        return true;
    }
}
