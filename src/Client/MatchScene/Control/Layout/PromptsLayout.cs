using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Control.Talk;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.MatchScene.Control.Layout;

/// <summary>
/// The questions after a match: a shoot-out, or another match? Below them stands what the other side says. In a wide window all that
/// belongs to the statistics, and the team is seen beside it.
/// </summary>
internal static class PromptsLayout
{
    private const float Width = 600, NewsWidth = 552;

    // Costs nothing: one stays and can look at the statistics.
    private static readonly ButtonStyle s_no = new(Theme.Colors.Snow, Theme.Colors.Stone) { Text = Theme.Texts.Strong with { Size = 36, Capitals = true } };

    private static readonly PanelStyle s_rematch = Theme.Panels.Ribbon with { Radius = Theme.Panels.Card.Radius, Shadow = Theme.Panels.Card.Shadow };

    public static void Build(SceneObject panels, MatchDirector match)
    {
        match.shootoutConfirmation = AddPrompt(panels, LocMan.Get("GAME_ASK_SHOOTOUT"), Theme.Panels.Card, Theme.Texts.CardTitle, match.OnShootoutYes, match.OnShootoutNo);
        // It takes the place of the other question, whose answer may be on its way. So it looks like another one at the first glance.
        match.rematchConfirmation = AddPrompt(panels, LocMan.Get("GAME_ASK_REMATCH"), s_rematch, Theme.Texts.Heading, match.OnRematchYes, match.OnRematchtNo, surprise: 1.5f);
        match.othersAnswer = AddNews(panels);
    }

    private static AnnouncerController AddNews(SceneObject panels)
    {
        var banner = panels.AddPanel("Answer", Theme.Panels.Ribbon);
        // In a tall window it stands beside the button for stickers.
        banner.Object.WhenTurned(isWide => banner.Centered(isWide ? Anchor.BottomLeft : Anchor.Bottom, isWide ? StatsLayout.WideMiddle - NewsWidth / 2 : 24, TurnPanelLayout.StripBottom, NewsWidth, 64));
        banner.CatchesPointer = false;
        var text = banner.Object.AddLabel("Text", "", Theme.Texts.OnColor).Fill(16, 6, 16, 2);
        return panels.AddGroup("Answers").AddComponent<AnnouncerController>(news =>
        {
            (news.titleText, news.myShutter, news.length) = (text, banner.Object.AddHiddenShutter(), 5);
            news.myShutter.fullyHidden += news.OnNext;
        });
    }

    /// <param name="surprise">Seconds in which nobody can have read it yet.</param>
    private static Shutter AddPrompt(
        SceneObject panels, string question, PanelStyle ground, TextStyle letters, Action yes, Action no, float surprise = PressShield.UsualLength)
    {
        var prompt = panels.AddPanel(question, ground).Object;
        prompt.WhenTurned(isWide => prompt.Centered(isWide ? Anchor.BottomLeft : Anchor.Bottom, isWide ? StatsLayout.WideMiddle - Width / 2 : 0, isWide ? 196 : EmotesLayout.ButtonCorner.Y + 10, Width, 200));
        prompt.AddLabel("Question", question, letters).Row(14, 60, 20, 20);
        prompt.AddCustomButton("No", LocMan.Get("DLG_NO"), s_no, no).At(Anchor.BottomLeft, 40, 26, 240, 88);
        prompt.AddCustomButton("Yes", LocMan.Get("DLG_YES"), Theme.Buttons.Play, yes).At(Anchor.BottomRight, -40, 26, 240, 88);
        var shield = prompt.AddPressShield();
        (shield.Length, shield.Answer) = (surprise, prompt.AddComponent<Pokable>());
        return prompt.AddHiddenShutter();
    }
}
