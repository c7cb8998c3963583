using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Input;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.MatchScene.Control.Layout;

/// <summary>What Escape and the button at the edge open.</summary>
internal static class MenuLayout
{
    private const float Height = 690;

    public static void Build(SceneObject panels, MatchDirector match)
    {
        var cover = panels.AddGroup("Menu");
        cover.AddCatcher("Shade").Color = Theme.Colors.Night.WithAlpha(0.55f);
        var menu = cover.AddPanel("Card", Theme.Panels.Card).Centered(Anchor.Center, 0, 0, 480, Height).Object;
        menu.AddLabel("Title", LocMan.Get("GAME_MENU"), Theme.Texts.CardTitle).Row(20, 60);
        menu.AddCustomButton("Resume", LocMan.Get("GAME_MENU_RESUME"), Theme.Buttons.Play, match.HideMenu).Row(96, 88, 36, 36);
        menu.AddCustomButton("Options", LocMan.Get("GAME_MENU_OPTIONS"), Theme.Buttons.Normal, match.OnOptions, IconSet.Settings).Row(200, 88, 36, 36);
        var chat = menu.AddCustomButton("Chat", LocMan.Get("GAME_MENU_CHAT"), Theme.Buttons.Normal, () => OpenChat(match), IconSet.Chat).Row(304, 88, 36, 36);
        // Nobody is there to read it.
        chat.Interactable = !MatchDirector.ReplayMode;
        menu.AddCustomButton("Report", LocMan.Get("SETTINGS_BTN_REPORT_BUG"), Theme.Buttons.Normal, match.onReport, IconSet.Edit).Row(408, 88, 36, 36);
        // Far from the others: it can cost a match.
        menu.AddPanel("Line", s_line).Row(530, 4, 36, 36);
        menu.AddCustomButton("Leave", LocMan.Get("GAME_MENU_LEAVE"), Theme.Buttons.Danger, match.OnAskToLeave, IconSet.Back).Row(578, 76, 76, 76);
        match.lblMenuDebug = menu.AddLabel("Build", "", Theme.Texts.Hint).Row(656, 28, 20, 20);
        match.lblMenuDebug.Object.SetActive(false);
        match.menuShutter = cover.AddHiddenShutter(menu);
        ReportLayout.Build(panels, match);
    }

    /// <summary>The second press of a double click was still meant for what has closed, not for the player or the button behind it.</summary>
    /// <param name="canvas">With the menu and all that it opens.</param>
    public static void AddShield(SceneObject canvas, MatchDirector match)
    {
        var shield = canvas.AddPressShield();
        foreach (var shutter in (Shutter[])[match.menuShutter, match.optionsShutter, match.reportShutter, match.chatBoxShutter])
            shutter.startedHiding += () =>
            {
                if (shutter.IsShown && shutter.App.Input.WasReleased(MouseButton.Left)) shield.Raise();
            };
    }

    private static readonly PanelStyle s_line = new(2, Theme.Colors.Ink.WithAlpha(0.2f), Theme.Colors.Ink.WithAlpha(0.2f));

    private static void OpenChat(MatchDirector match)
    {
        match.OnChatShow();
        match.HideMenu();
    }
}
