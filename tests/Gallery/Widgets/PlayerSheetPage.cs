/*
 * Puts two panels under each other: a pitch of seven by seven cells with the places a player can
 * step or kick to, and a chart of his skills. AddReach centres frame, grass and tile view on the
 * same point, then FillReach sets the cells. The view is kept in a field so that Script can wait
 * until its tiles exist.
 */
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Graphics.Flat;
using Zendria.Gallery.Hub;

namespace Zendria.Gallery.Widgets;

/// <summary>Where a player can go and kick to, as tiles, and what he is good at, as a shape.</summary>
internal sealed class PlayerSheetPage : IGalleryScene
{
    private const int Side = 7;
    private const float Cell = 61;

    private static readonly PanelStyle s_frame = new(22, Theme.Colors.Ink, Theme.Colors.Ink);
    private static readonly PanelStyle s_ground = new(10, Color.Hex(0x7CC24F), Color.Hex(0x6FB545));

    private static readonly (string Name, float Value)[] s_skills =
        [("Speed", 0.92f), ("Kick", 0.7f), ("Lob", 0.45f), ("Steal", 0.62f), ("Save", 0.3f), ("Header", 0.8f)];

    private TileMatrixView? _reach;

    public string Name => "Widgets/Player sheet";

    public void Build(Scene scene) => HubPage.Build(scene, "Ace", (body, _) =>
    {
        AddReach(body.AddPanel("Reach", Theme.Panels.Card).Row(10, 606, 40, 40).Object);
        body.AddPanel("Skills", Theme.Panels.Ribbon).Row(636, 454, 40, 40).Object.AddSkillChart(s_skills);
    });

    public void Script(GalleryScript script) =>
        script.Until("the tiles are there", () => _reach is { TilesInstantiated: true });

    private void AddReach(SceneObject card)
    {
        card.AddLabel("Title", "Where he can go and kick", Theme.Texts.CardTitle).Row(20, 50);
        card.AddPanel("Frame", s_frame).Centered(Anchor.Center, 0, 6, Side * Cell + 10, Side * Cell + 10);
        card.AddImage("Grass", ReachTiles.PaintGrass(Side)).Centered(Anchor.Center, 0, 6, Side * Cell, Side * Cell);
        _reach = card.AddGroup("Tiles").AddComponent<TileMatrixView>(static view => view.tileSet = ReachTiles.All).Centered(Anchor.Center, 0, 6, 350, 350);
        // The view is laid out at 350, which is 50 for each of seven cells. Scaled by 61 / 50 =
        // 1.22 it measures 427, as the grass does. If Side changes, the 350 must follow.
        _reach.Object.Rect.LocalScale = new(Cell / 50);
        FillReach(_reach);
        AddKey(card, "Go", ReachTiles.Step, -130);
        AddKey(card, "Kick", ReachTiles.Kick, 30);
    }

    private static void AddKey(SceneObject card, string text, int tile, float x)
    {
        card.AddPanel("Ground", s_ground).Centered(Anchor.Bottom, x, 24, 46, 46).Object.AddImage("Tile", ReachTiles.All[tile]);
        card.AddLabel(text, text, Theme.Texts.Strong, TextAlign.Left).Centered(Anchor.Bottom, x + 84, 26, 100, 42);
    }

    private static void FillReach(TileMatrixView view)
    {
        view.ResizeTo(Side, Side);
        for (var i = 0; i < Side * Side; i++)
        {
            // Column and row become distances from the middle cell, so the four quarters come out
            // alike. Cell 10 is column 3, row 1, thus (0, 2) and a step; cell 0 is (3, 3), on a
            // diagonal, and a kick; cell 1 is (2, 3) and gets -1. Steps are tested before kicks,
            // as near cells can meet both conditions.
            var (x, y) = (Math.Abs(i % Side - Side / 2), Math.Abs(i / Side - Side / 2));
            var isOnWay = x == 0 || y == 0 || x == y;
            view.SetTile(i % Side, i / Side, x + y == 0 ? ReachTiles.Player : x + y <= 2 ? ReachTiles.Step : isOnWay ? ReachTiles.Kick : -1);
        }
    }
}
