using Zendria.Client.MatchScene.Control.Talk;

namespace Zendria.Client.MatchScene.Control.Hud;

/// <summary>The menu, and what lies above the match together with it.</summary>
internal sealed class MatchMenu(Shutter menu, Shutter options, Shutter report, ChatBox chat, EmoteSender emotes, GameTimeController clock)
{
    private readonly Shutter[] _panels = [report, options, menu];

    /// <summary>Keys and the wheel belong to whatever lies above the match.</summary>
    public bool IsCovering => menu.IsOpen || chat.IsOpen || UIManager.DialogMgr.DialogActive;

    /// <summary>What lies on top takes the keys alone, or they would press what it covers.</summary>
    public void TakeKeys()
    {
        if (UIManager.DialogMgr.DialogActive) return;
        Events.Modal = Array.Find(_panels, static panel => panel is { IsOpen: true, IsTransitioning: false })?.Object;
    }

    public bool IsMoving => menu.IsTransitioning || options.IsTransitioning || report.IsTransitioning;

    private EventSystem Events => EventSystem.Of(menu.App);

    /// <summary>Whoever writes goes on with it, whatever he presses on the pitch and whichever turn ends.</summary>
    public void KeepKeysInChat()
    {
        if (chat.IsOpen && !menu.IsOpen) chat.KeepKeys();
    }

    public void Show()
    {
        // The intro has no menu: its panels are still on their way.
        if (clock.gameTimeChoreo?.CurrentStateName != "intro") menu.Show();
    }

    /// <summary>Closes what lies on the menu first.</summary>
    public void Hide()
    {
        if (options.IsOpen)
        {
            options.Object.GetComponent<InGameOptions>()?.OnCancel();
            return;
        }
        if (report.IsOpen)
        {
            report.Object.GetComponent<ReportPanel>()?.OnCancel();
            return;
        }
        menu.Hide();
        Events.Modal = null;
        if (chat.IsOpen) chat.Focus();
        else Events.Select(null);
    }

    /// <summary>Closes what lies on top; with nothing open, opens the menu.</summary>
    public void GoBack()
    {
        if (UIManager.DialogMgr.GoBack()) return;
        if (chat.IsOpen) chat.Hide();
        else if (emotes.IsOpen) emotes.Hide();
        else if (!menu.IsOpen) Show();
        else Hide();
    }
}
