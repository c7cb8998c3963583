/*
 * Builds the controls of a strip tile and hands them to a new LineupItemController. LineupStrip
 * gives Tile and Size to its list, and the template runs Build for the object it is to furnish.
 * Only the fixed look is settled here; portrait, texts, colours and progress follow when the
 * controller pulls its item.
 */
using Zendria.Client.FrontEnd.Portraits;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Lineup;

/// <summary>The look of a tile in the line-up strip: a card to collect.</summary>
internal static class LineupTileLayout
{
    private const float Margin = 7;

    private static readonly ButtonStyle s_card = new(PlayerCardFace.Frame, PlayerCardFace.Frame);
    private static readonly PanelStyle s_shine = new(26, Theme.Colors.Snow, Theme.Colors.Snow);
    /// <summary>
    /// White, because LineupItemController tints the fill green at run time.
    /// </summary>
    private static readonly PanelStyle s_fill = new(8, Color.White, Color.White);

    public static Vector2 Size { get; } = new(140, 200);

    public static Template Tile { get; } = new("Tile", Build);

    private static void Build(SceneObject root) => root.AddComponent<LineupItemController>(tile =>
    {
        // The card is inset by Margin, so just a rim of this panel shows: 6 at the sides, 7 above
        // and below.
        tile.background = root.AddPanel("Shine", s_shine).Fill(1, 0, 1, 0);
        tile.button = root.AddCustomButton("Card", s_card, () => tile.OnClick()).Fill(Margin, Margin, Margin, Margin);
        var card = tile.button.Content!.Object;
        var face = new PlayerCardFace(card);
        PortraitGround.AddLight(face.Ground);
        (tile.gradientBackground, tile.imgPortrait) = (face.Ground, face.Portrait);
        (tile.typeBackground, tile.lblType, tile.lblName) = (face.TypeBand, face.Type, face.Name);
        (tile.powerupPanel, tile.powerupIcon) = (face.Powerup, face.PowerupIcon);
        AddProgress(card, tile);
        // ShowCard asks for index 0 and ShowPlayer for index 1, so the order matters.
        tile.levelBadges = [IconSet.Cards.Sprite, IconSet.Team.Sprite];
        tile.progressionLevel = card.AddImage("Level", null).At(Anchor.BottomLeft, -8, 34, 42, 42);
    });

    private static void AddProgress(SceneObject card, LineupItemController tile)
    {
        var track = card.AddPanel("Progress", Theme.Panels.Bar with { Radius = 12, Border = 3 }).At(Anchor.Bottom, 10, 44, 88, 30).Object;
        var way = track.AddGroup("Way");
        way.Rect.Stretch(4, 4, 4, 4);
        var fill = way.AddPanel("Fill", s_fill);
        fill.AddGlaze();
        tile.progressionFill = fill;
        tile.progressionText = track.AddLabel("Count", "", Theme.Texts.Caption with { Size = 19 }).Fill(2, 0, 2, 0);
        // The slider only displays a count, hence no dragging. It sizes the fill within "Way",
        // whose inset of 4 clears the track's border of 3.
        tile.progressionSlider = track.AddComponent<Slider>(slider => (slider.Fill, slider.Interactable) = (fill.Object.Rect, false));
    }
}
