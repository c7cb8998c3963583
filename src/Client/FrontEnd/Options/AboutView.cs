/*
 * Builds the credits screen: title picture, heroes with four hidden buttons around them, a card of
 * texts, the build label and the way back. The constructor does it all in one go and keeps only
 * the buttons. AboutPanel creates the view on first use and ties its own handlers to them.
 */
using Zendria.Client.FrontEnd.Boot;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Options;

/// <summary>The title picture with its heroes, and the credits below them.</summary>
internal sealed class AboutView
{
    private const float CardHeight = 470;

    public readonly CustomButton Back;
    public readonly HiddenButton Up;
    public readonly HiddenButton Down;
    public readonly HiddenButton Left;
    public readonly HiddenButton Right;

    public AboutView(SceneObject screen)
    {
        TitlePicture.Add(screen);
        var stage = new TitleStage(screen, 660, CardHeight, 44);
        // Around the heroes.
        var heroes = stage.Heroes.AddGroup("Secrets").Centered(Anchor.Center, 0, 60, 660, 480);
        (Up, Down) = (AddSecret(heroes, Anchor.Top), AddSecret(heroes, Anchor.Bottom));
        (Left, Right) = (AddSecret(heroes, Anchor.Left), AddSecret(heroes, Anchor.Right));

        var rows = stage.Room.AddPanel("Card", Theme.Panels.Card).Object.AddStack("Rows", gap: 8, margin: 34);
        AddPart(rows, "ABOUT_GAME_TITLE", "ABOUT_GAME", 96);
        AddPart(rows, "ABOUT_PARTS_TITLE", "ABOUT_PARTS", 96);
        AddPart(rows, "ABOUT_THANKS_TITLE", "ABOUT_THANKS", 66);
        screen.AddLabel("Build", BuildLabel.Text, Theme.Texts.OnColor with { Size = 16, Color = Theme.Colors.Snow.WithAlpha(0.7f) }).At(Anchor.Bottom, 0, 10, 680, 24);
        Back = screen.AddColumn().Widen().AddCustomButton(IconSet.Back, Theme.Buttons.Normal).At(Anchor.TopLeft, ScreenFrame.Margin, -16, 84, 84);
    }

    /// <summary>
    /// The height is fixed by the caller and not measured from the text: a longer translation needs
    /// a larger number there.
    /// </summary>
    private static void AddPart(SceneObject rows, string titleKey, string textKey, float height)
    {
        rows.AddLabel("Title", LocMan.Get(titleKey), Theme.Texts.CardTitle with { Size = 30 }).Tall(42);
        rows.AddLabel("Text", LocMan.Get(textKey), Theme.Texts.Body with { Size = 24 }, TextAlign.Top).Tall(height);
    }

    private static HiddenButton AddSecret(SceneObject heroes, Vector2 side) => heroes.AddHiddenButton("Hero").At(side, 0, 0, 220, 150);
}
