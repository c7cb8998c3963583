/*
 * Builds the scene objects of a tile in code and hands those that change with the content to a
 * LineupItemController on the same root. Pictures start as null and labels as empty text, so the
 * controller's fields are the link between this layout and what a tile shows. The styles are
 * static and shared, while Build and AddProgress only place things and assign them.
 */
using Zendria.Client.FrontEnd.TeamStore.Portraits;
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.TeamStore;

/// <summary>The look of a tile in the line-up strip: a card to collect.</summary>
internal static class LineupTileLayout
{
    private const float Margin = 7;

    private static readonly PanelStyle s_frame = new(20, Theme.Colors.Snow, Theme.Colors.Snow) { Border = 4, BorderColor = Theme.Colors.Ink, Shadow = 5 };
    /// <summary>
    /// Static fields are set from top to bottom, so s_frame has to stay above this line; otherwise
    /// the card would take an unset frame.
    /// </summary>
    private static readonly ButtonStyle s_card = new(s_frame, s_frame);
    private static readonly PanelStyle s_shine = new(26, Theme.Colors.Snow, Theme.Colors.Snow);
    private static readonly PanelStyle s_name = new(10, Theme.Colors.Night, Theme.Colors.Ink);
    private static readonly PanelStyle s_type = new(12, Color.White, Color.White) { Rim = 0.4f, Border = 3, BorderColor = Color.White };
    private static readonly PanelStyle s_fill = new(8, Color.White, Color.White) { Gloss = 0.4f };

    public static Vector2 Size { get; } = new(130, 200);

    public static Template Tile { get; } = new("Tile", Build);

    private static void Build(SceneObject root) => root.AddComponent<LineupItemController>(tile =>
    {
        tile.background = root.AddPanel("Shine", s_shine).Fill(1, 0, 1, 0);
        // A margin of 7 on each side leaves a card of 116 by 186 in a tile of 130 by 200.
        tile.button = root.AddCustomButton("Card", s_card, () => tile.OnClick()).Fill(Margin, Margin, Margin, Margin);
        var card = tile.button.Content!.Object;
        var ground = PortraitGround.Add(card).Fill(8, 44, 8, 8);
        tile.gradientBackground = ground;
        tile.imgPortrait = ground.Object.AddImage("Player", null).Fill(-6, 0, -6, 8);
        tile.typeBackground = card.AddPanel("Type", s_type).At(Anchor.TopLeft, -5, 5, 54, 32);
        tile.lblType = tile.typeBackground.Object.AddLabel("Symbol", "", Theme.Texts.Caption with { Size = 19 }).Fill(2, 2, 2, 2);
        tile.powerupPanel = card.AddGroup("Power-up").At(Anchor.TopRight, 6, 6, 48, 48);
        tile.powerupIcon = tile.powerupPanel.AddImage("Icon", null);
        // The name plate reaches from 8 to 42 above the card's bottom and the progress bar starts
        // at 44, so whoever moves one has to move the other.
        tile.lblName = card.AddPanel("Name", s_name).At(Anchor.Bottom, 0, 8, 100, 34).Object
            .AddLabel("Text", "", Theme.Texts.Caption with { Size = 20, Smallest = 15 }).Fill(4, 0, 4, 0);
        tile.lblName.Wraps = false;
        AddProgress(card, tile);
        tile.levelBadges = [IconSet.Search.Sprite, IconSet.Team.Sprite];
        tile.progressionLevel = card.AddImage("Level", null).At(Anchor.BottomLeft, -8, 34, 42, 42);
    });

    private static void AddProgress(SceneObject card, LineupItemController tile)
    {
        var track = card.AddPanel("Progress", Theme.Panels.Bar with { Radius = 12, Border = 3 }).At(Anchor.Bottom, 10, 44, 88, 30).Object;
        var way = track.AddGroup("Way");
        way.Rect.Stretch(4, 4, 4, 4);
        var fill = way.AddPanel("Fill", s_fill);
        tile.progressionFill = fill;
        tile.progressionText = track.AddLabel("Count", "", Theme.Texts.Caption with { Size = 19 }).Fill(2, 0, 2, 0);
        // The slider only displays: it drives the fill within Way, which is 4 smaller on each side
        // than the track, and takes no input.
        tile.progressionSlider = track.AddComponent<Slider>(slider => (slider.Fill, slider.Interactable) = (fill.Object.Rect, false));
    }
}
