/*
 * Shows the developer controls in a small panel that is drawn by code on each pass instead of
 * being built from scene objects. Build adds only the Panel component, which joins ToolGui's
 * Passing event while it runs. Show then describes the whole panel anew each time, and the fields
 * carry the values from one pass to the next.
 */
using Zendria.Engine.Ui.Tools;

namespace Zendria.Gallery.Ui;

/// <summary>The controls of developers' panels.</summary>
internal sealed class ToolsPage : IGalleryScene
{
    public string Name => "Ui/Tools";

    public void Build(Scene scene) => Page.Build(scene, "Tools").AddComponent<Panel>();

    private sealed class Panel : Component
    {
        private static readonly string[] s_sides = ["HOME", "AWAY"], s_rows = ["Attacker [ATK] - atk01", "Midfielder [MID] - mid01", "Keeper [GK] - keeper1"];
        private string _name = "Attacker";
        private int _side;
        private int _type;
        private bool _defends;
        private float _points = 4;

        protected override void OnRunningChanged(bool running)
        {
            // Joining and leaving have to stay paired: a panel that didn't leave would be held by
            // the event and go on drawing after it stopped.
            if (running) ToolGui.Of(App).Passing += Show;
            else ToolGui.Of(App).Passing -= Show;
        }

        private void Show(ToolGui gui)
        {
            gui.Box(new Rect(5, 145, 310, 290), "A box");
            // Made anew on each pass, so the layout starts at the top again. The order of the
            // calls below decides where a control lands.
            var rows = new ToolRows(new Rect(10, 175, 300, 260));
            gui.Label(rows.Next(100), "Name");
            // A control returns its value after the input. It has to be stored, or the next pass
            // would show the old one.
            _name = gui.TextField(rows.Next(-54), _name);
            if (gui.Button(rows.Next(), "Clear")) _name = "";
            rows.NewRow();
            gui.Label(rows.Next(100), "Side");
            _side = gui.Toolbar(rows.Next(), _side, s_sides);
            rows.NewRow();
            _defends = gui.Toggle(rows.Next(), _defends, "Defender");
            rows.NewRow();
            gui.Label(rows.Next(100), $"Points {_points:0.0}");
            _points = gui.Slider(rows.Next(), _points, 0, 10);
            rows.NewRow();
            // The three rows match the three entries of s_rows.
            _type = gui.SelectionGrid(rows.Next(rows: 3), _type, s_rows);
        }
    }
}
