/*
 * Builds a crowded scene that keeps moving without input, for measuring what a frame costs. Build
 * hangs tiles, icons and a scroll list under one canvas and creates all rows of the list up front.
 * Two private components then supply the motion. Each works out its value from the clock alone and
 * adds nothing up, so the same time gives the same pose.
 */
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Ui.Icons;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Bench.Ui;

/// <summary>More than any real screen shows: 300 visible elements, a moving list of 1,000 rows and five animations.</summary>
internal static class BusyScreen
{
    private const int Rows = 1000;
    private const float RowHeight = 84;

    public static void Build(Scene scene)
    {
        var root = scene.AddRect("Canvas");
        root.AddComponent<Canvas>();
        root.AddGroup("Backdrop").AddComponent<SkyGround>();
        AddTiles(root);
        AddMovers(root);
        var well = root.AddPanel("Well", Theme.Panels.Card).Fill(20, 20, 20, 700).Object;
        var list = well.AddScrollView("List", Rows * RowHeight).Fill(16, 24, 16, 16);
        for (var i = 0; i < Rows; i++) AddRow(list.Content.Object, i);
        list.Object.AddComponent<Drifter>(drifter => drifter.List = list);
    }

    // 80 tiles of three elements each.
    private static void AddTiles(SceneObject root)
    {
        for (var i = 0; i < 80; i++)
        {
            var tile = root.AddPanel("Tile", Theme.Panels.Tile).At(Anchor.TopLeft, 10 + i % 10 * 70, -150 - i / 10 * 66, 66, 62).Object;
            tile.AddIcon(IconSet.All[i % IconSet.All.Count]).At(Anchor.Top, 0, 0, 40, 40);
            tile.AddLabel("Text", $"{i * 7}", Theme.Texts.Caption with { Size = 17 }).At(Anchor.Bottom, 0, 1, 60, 22);
        }
    }

    private static void AddMovers(SceneObject root)
    {
        for (var i = 0; i < 5; i++)
        {
            var mover = root.AddIcon(IconSet.All[18 + i]).Centered(Anchor.TopLeft, 20 + i * 140, -20, 110, 110);
            // The loop has a single i for all its closures, so a lambda run later would see a
            // changed value; this copy stays.
            var kind = i;
            mover.Object.AddComponent<Mover>(component => component.Kind = kind);
        }
    }

    private static void AddRow(SceneObject content, int index)
    {
        var row = content.AddPanel("Row", Theme.Panels.Row).Row(index * RowHeight, RowHeight - 8, 0, 14).Object;
        row.AddIcon(IconSet.Ball).At(Anchor.Left, 12, 0, 56, 56);
        row.AddLabel("Name", $"Team number {index}", Theme.Texts.Strong, TextAlign.Left).At(Anchor.Left, 84, 0, 300, 50);
        row.AddLabel("Points", $"{3000 - index}", Theme.Texts.Number).At(Anchor.Right, -14, 0, 120, 50);
    }

    // Runs up and down, so that the same rows come by again.
    private sealed class Drifter : Component
    {
        public ScrollView? List { get; set; }

        /// <summary>
        /// Swings between 0.98 and 1, at most about 20 of the 1,000 rows, once in roughly 3.1
        /// seconds. List must be set before the first frame.
        /// </summary>
        protected override void OnFrame() => List!.VerticalPosition = 0.99f + 0.01f * MathF.Sin(App.Clock.Time * 2);
    }

    private sealed class Mover : Component
    {
        public int Kind { get; set; }

        protected override void OnFrame()
        {
            // Kind also shifts the phase, so the icons don't move in step. Even ones pulse between
            // 0.9 and 1.1 of their size, odd ones rock by 20 either way.
            var wave = MathF.Sin(App.Clock.Time * 5 + Kind);
            if (Kind % 2 == 0) Transform.LocalScale = new Vector3(1 + wave * 0.1f, 1 + wave * 0.1f, 1);
            else Transform.LocalAngles = new Vector3(0, 0, wave * 20);
        }
    }
}
