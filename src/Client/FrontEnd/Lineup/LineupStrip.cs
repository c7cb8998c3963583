using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Lists;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Lineup;

/// <summary>The whole squad in a row: who plays, who waits, who is still to be collected. Each section's title stays in sight.</summary>
internal sealed class LineupStrip
{
    public const float Height = 252;

    /// <summary>A wide window shows it larger, as long as the whole squad fits. Where it has to be moved anyway, it is as large as can be.</summary>
    private const float MostScale = 1.28f;

    public const float WideHeight = Height * MostScale;

    private const float TitleHeight = 36;

    private static readonly string[] s_titles = ["LINEUP_SECTION_PITCH", "LINEUP_SECTION_BENCH", "LINEUP_SECTION_CARDS", "LINEUP_SECTION_MORE"];

    public readonly LineupItemList List;
    public readonly ScrollView Portraits;
    public readonly ScrollView TitleScroll;
    public readonly IReadOnlyList<Label> Titles;

    /// <summary>Before each section but the first.</summary>
    public readonly IReadOnlyList<SceneObject?> Separators;

    public readonly CustomButton BuyMore;

    private readonly RectTransform _strip;

    // The tiles with their titles, in the middle of a wide window.
    private readonly RectTransform _room;

    public LineupStrip(SceneObject screen)
    {
        var strip = screen.AddPanel("Strip", Theme.Panels.Glass with { Radius = 0, Border = 0 }).At(Anchor.Bottom, 0, 0, 0, Height).Object;
        (strip.Rect.AnchorMin, strip.Rect.AnchorMax) = (Anchor.BottomLeft, Anchor.BottomRight);
        var room = strip.AddGroup("Room");
        (_strip, _room) = (strip.Rect, room.Rect);
        List = room.AddStrip<LineupItemList, LineupItem>("Players", static list =>
        {
            (list.listItemTemplate, list.itemSize) = (LineupTileLayout.Tile, LineupTileLayout.Size);
            (list.paddingLeft, list.paddingRight, list.neverDestroy) = (12, 12, true);
        }).Fill(0, 8, 0, TitleHeight + 6);
        Portraits = List.myScroller!;

        TitleScroll = room.AddScrollView("Titles", 0).Row(6, TitleHeight);
        TitleScroll.Bar?.Object.SetActive(false);
        (TitleScroll.Enabled, TitleScroll.Content.AnchorMax, TitleScroll.Content.Pivot) = (false, Anchor.TopLeft, Anchor.TopLeft);
        foreach (var graphic in TitleScroll.Object.GetComponentsInChildren<Graphic>(includeInactive: true)) graphic.CatchesPointer = false;
        var content = TitleScroll.Content.Object;
        Titles = [.. s_titles.Select(key => AddTitle(content, LocMan.Get(key)))];
        Separators = [null, .. s_titles.Skip(1).Select(_ => AddSeparator(List.contentPanel.Object))];

        BuyMore = strip.AddCustomButton("Buy more", Theme.Buttons.Prize);
        var face = BuyMore.Content!.Object;
        face.AddLabel("Text", LocMan.Get("LINEUP_BUY_MORE"), Theme.Texts.Caption).At(Anchor.Bottom, 0, 18, 116, 60);
        face.AddIcon(IconSet.Plus).At(Anchor.Top, 0, -26, 84, 84);
    }

    /// <summary>To be called every frame, as windows change their width.</summary>
    public void FitRoom()
    {
        var width = _room.MostWidth = List.contentPanel.Rect.Width;
        var fit = _strip.Rect.Width / width;
        var scale = !List.App.Graphics.IsWide ? 1 : fit < 1 ? MostScale : Math.Min(fit, MostScale);
        _strip.SizeDelta = new Vector2(0, Height * scale);
        (_room.AnchorMin, _room.AnchorMax) = (new Vector2(0.5f - 0.5f / scale, 0.5f), new Vector2(0.5f + 0.5f / scale, 0.5f));
        _room.SizeDelta = new Vector2(0, Height);
        _room.LocalScale = new Vector3(scale);
    }

    private static Label AddTitle(SceneObject content, string text)
    {
        var title = content.AddLabel(text, text, Theme.Texts.Caption with { Size = 24 }, TextAlign.Left);
        title.Wraps = false;
        return title.At(Anchor.TopLeft, 0, 0, title.PreferredWidth + 36, TitleHeight);
    }

    private static SceneObject AddSeparator(SceneObject content)
    {
        var line = content.AddPanel("Separator", new PanelStyle(2, Theme.Colors.Sky, Theme.Colors.SkyDeep));
        line.CatchesPointer = false;
        return line.At(Anchor.TopLeft, 0, -6, 4, LineupTileLayout.Size.Y - 12).Object;
    }
}
