using Zendria.Client.Ui.Controls;

namespace Zendria.Client.MatchScene.Control.Layout;

/// <summary>The questions after a match: a shoot-out, or another match?</summary>
internal static class PromptsLayout
{
    public static void Build(SceneObject panels, DoZiriVadeded match)
    {
        match.shootoutConfirmation = AddPrompt(panels, LocMan.Get("GAME_ASK_SHOOTOUT"), match.OnShootoutYes, match.OnShootoutNo);
        match.rematchConfirmation = AddPrompt(panels, LocMan.Get("GAME_ASK_REMATCH"), match.OnRematchYes, match.OnRematchtNo);
    }

    private static Shutter AddPrompt(SceneObject panels, string question, Action yes, Action no)
    {
        var prompt = panels.AddPanel(question, Theme.Panels.Card).Centered(Anchor.Bottom, 0, 190, 600, 210).Object;
        prompt.AddLabel("Question", question, Theme.Texts.CardTitle).Row(18, 60, 20, 20);
        prompt.AddCustomButton("No", LocMan.Get("DLG_NO"), Theme.Buttons.Danger, no).At(Anchor.BottomLeft, 40, 26, 240, 88);
        prompt.AddCustomButton("Yes", LocMan.Get("DLG_YES"), Theme.Buttons.Play, yes).At(Anchor.BottomRight, -40, 26, 240, 88);
        // One question may take the place of the other.
        prompt.AddPressShield();
        return prompt.AddHiddenShutter();
    }
}
