using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Engine.Ui;

namespace Zendria.Client.MatchScene.Control;

public sealed partial class DoZiriVadeded
{
    public void ShowMenu()
    {
        // The intro has no menu: its panels are still on their way.
        if (gameTimePanel.gameTimeChoreo?.CurrentStateName != "intro") menuShutter.Show();
    }

    /// <summary>Closes what lies on the menu first.</summary>
    public void HideMenu()
    {
        if (optionsShutter.IsOpen)
        {
            optionsShutter.Object.GetComponent<InGameOptions>()?.OnCancel();
            return;
        }
        if (reportShutter.IsOpen)
        {
            reportShutter.Hide();
            return;
        }
        menuShutter.Hide();
        if (chatBoxShutter.IsOpen) FocusChat();
        else EventSystem.Of(App).Select(null);
    }

    public void OnOptions() => optionsShutter.Show();

    public void onReport() => reportShutter.Show();
}
