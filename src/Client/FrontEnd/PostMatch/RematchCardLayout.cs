/*
 * Builds an ArenaItem as the strip that offers a rematch, all within the callback that
 * AddRematchCard gives to AddComponent. It sets the item's mode and frame, then lets AddPicture
 * and AddButton create the visible parts and store them in the item's fields. AddUnused fills
 * further fields with objects in an inactive group, so that they aren't left null although the
 * strip shows nothing of them.
 */
using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.PostMatch;

/// <summary>An arena's card as a strip: its picture, and the button for another match there.</summary>
internal static class RematchCardLayout
{
    /// <summary>
    /// The group around the card takes its height from here too, while the insets and sizes below
    /// are fixed numbers that suit it.
    /// </summary>
    public const float Height = 204;

    private static readonly PanelStyle s_fee = Theme.Panels.Glass with { Radius = 34, Shadow = 0 };

    public static ArenaItem AddRematchCard(this SceneObject parent, string name)
    {
        var card = parent.AddGroup(name);
        card.AddComponent<Pokable>();
        return card.AddComponent<ArenaItem>(item =>
        {
            (item.rematchMode, item.justForShow) = (true, true);
            var frame = card.AddGroup("Frame");
            item.BackFrame = frame.AddPanel("Face", Theme.Panels.Ribbon);
            item.backFrameShutter = frame.AddComponent<Shutter>();
            var arena = card.AddGroup("Arena");
            (item.arenaOpacity, item.arenaTransform) = (arena.AddComponent<CanvasGroup>(), arena.Rect);
            AddPicture(item, arena);
            AddButton(item, card);
            AddUnused(item, card.AddGroup("Unused"));
        });
    }

    private static void AddPicture(ArenaItem item, SceneObject arena)
    {
        // The face is the same tile when disabled and the alpha stays 1, so disabling the button
        // doesn't change how the picture looks.
        var picture = arena.AddCustomButton("Picture", new ButtonStyle(Theme.Panels.Tile, Theme.Panels.Tile) { DisabledFace = Theme.Panels.Tile }).At(Anchor.Left, 20, 4, 216, 156);
        picture.Object.AddComponent<Pokable>();
        (item.btnArenaIcon, picture.DisabledAlpha) = (picture, 1);
        item.arenaIcon = picture.Content!.Object.AddImage("Icon", null);
        item.arenaFullTitle = arena.AddLabel("Title", "", Theme.Texts.Caption with { Size = 30, MostLines = 1, Smallest = 18 }).Row(16, 44, 252, 22);
    }

    private static void AddButton(ArenaItem item, SceneObject card)
    {
        var place = card.AddGroup("Button");
        place.Rect.Stretch(252, 46, 22, 62);
        item.buttonOpacity = place.AddComponent<CanvasGroup>();
        // Two nested groups, so that the opacity of the outer one and the shutter on the inner one
        // can change independently.
        var shown = place.AddGroup("Shown");
        shown.AddComponent<CanvasGroup>();
        item.buttonShutter = shown.AddComponent<Shutter>();
        // Added before the button in order to lie behind it, and 7 larger on each side so that a
        // rim shows.
        item.buttonGlow = shown.AddPanel("Glow", new PanelStyle(34, Theme.Colors.Sun.WithAlpha(0.6f), Theme.Colors.Sun.WithAlpha(0.6f))).Fill(-7, -7, -7, -7).Object;
        item.btnPlay = shown.AddCustomButton("Rematch", Theme.Buttons.Play);
        var row = item.btnPlay.Content!.Object;
        // The right inset of 140 keeps the words off the fee, which takes 14 + 108 = 122.
        row.AddLabel("Text", LocMan.Get("POST_REMATCH"), Theme.Buttons.Play.Text with { Size = 40, MostLines = 1 }).Fill(14, 2, 140, 4);
        item.EntryFee = row.AddPanel("Fee", s_fee).At(Anchor.Right, -14, 1, 108, 54).Object;
        // Hangs 18 over the panel's left edge and so ends at 38, about where the amount begins.
        item.feeCoin = item.EntryFee.AddIcon(IconSet.Coin).At(Anchor.Left, -18, 0, 56, 56);
        item.txtEntryFee = item.EntryFee.AddLabel("Amount", "", Theme.Texts.Number with { Size = 28, MostLines = 1, Smallest = 16 }).Fill(36, 0, 8, 0);
    }

    // What only the card in the carousel shows.
    private static void AddUnused(ArenaItem item, SceneObject place)
    {
        place.SetActive(false);
        (item.friendlyPanel, item.competitivePanel) = (place.AddGroup("Friendly"), place.AddGroup("Competitive"));
        item.Player = place.AddImage("Player", null);
        item.lockIcon = place.AddGroup("Lock").AddComponent<Shutter>();
        item.bouncer = place.AddGroup("Hint").AddComponent<SecurityBouncer>();
        // One label stands in four fields: a text written to one of them replaces that of the
        // others, which nobody sees in an inactive group.
        item.txtWinPrize = item.txtRatingWin = item.txtRatingLose = item.progressText = place.AddLabel("Text", "", Theme.Texts.Hint);
    }
}
