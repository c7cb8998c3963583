using Zendria.Client.DevTools;
using Zendria.Client.MatchScene.Control.Hud;
using static Zendria.Client.MatchScene.Control.SceneNews;

namespace Zendria.Client.MatchScene.Control;

// The menu, the keys, the editor, and how the user leaves.
public sealed partial class MatchDirector
{
    private MatchMenu Menu => field ??= new(menuShutter, optionsShutter, reportShutter, Chat, emoteSender, gameTimePanel);

    private EditSwitch Editing => field ??= new(editorComponent);

    private MatchKeys Keys => field ??= new(Menu, turnPanel, playerHUD, Editing, Overlay, SelectNeighbour);

    /// <summary>The match is being edited.</summary>
    public bool debuggingEnabled => Editing.IsOn;

    /// <summary>Ends the editing. The turn is planned as if it had just begun.</summary>
    public void ReturnToGameplay()
    {
        if (Editing.Set(false)) Tell(gamestateChanged, MatchState.TurnStaging, MatchState.TurnStaging);
    }

    public void ShowMenu() => Menu.Show();

    public void HideMenu() => Menu.Hide();

    /// <summary>Whoever would lose by leaving is asked first.</summary>
    public void OnAskToLeave()
    {
        if (ActivePlayerMode && State < MatchState.MatchOver) Need(UIManager.instance).LeaveQuestion.Ask(OnManualLeave);
        else OnManualLeave();
    }

    public void OnOptions() => optionsShutter.Show();

    public void onReport() => reportShutter.Show();
}
