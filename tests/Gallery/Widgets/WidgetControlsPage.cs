/*
 * Builds a form for a new league out of the small controls: a badge that flips, a text field,
 * number spinners, a code to copy and a button with a busy sign. The controls act on each other
 * through fields, as when a submitted name becomes the title under the badge. Script uses them
 * from top to bottom much as a player would and waits for the results, so its steps rely on the
 * starting values set in Build.
 */
using Zendria.Client.Foundation;
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Input;
using Zendria.Gallery.Hub;

namespace Zendria.Gallery.Widgets;

/// <summary>The making of a private league, with every small control that it takes.</summary>
internal sealed class WidgetControlsPage : IGalleryScene
{
    private static readonly Icon[] s_badges = [IconSet.Trophy, IconSet.Crown, IconSet.Ball, IconSet.Team];

    private NumberSpinner? _players;
    private InputFieldSubmitOnly? _name;
    private ButtonFlipper? _badge;
    private ButtonSpinner? _busy;
    private Label? _title;
    private Label? _code;
    private int _chosen;

    public string Name => "Widgets/Controls";

    public void Build(Scene scene) => HubPage.Build(scene, "New league", (body, _) =>
    {
        var card = body.AddPanel("Card", Theme.Panels.Card).Row(10, 1000).Object;
        AddBadge(card);
        _name = AddRow(card, 0, "Name").AddInputField<InputFieldSubmitOnly>("Name", "Type and press Enter", 24).At(Anchor.Right, -16, 2, 400, 68);
        // The title changes on submission and not while typing, which is why Script presses Enter
        // before it looks.
        _name.submitted += text => _title?.Text = text;
        // From 2 to 30, starting at 12; Script presses more once and expects 13.
        _players = AddRow(card, 1, "Players").AddNumberSpinner("Players", 2, 30, 12).At(Anchor.Right, -16, 2, 290, 76);
        AddRow(card, 2, "Weeks").AddNumberSpinner("Weeks", 1, 8, 8).At(Anchor.Right, -16, 2, 290, 76);
        AddCode(AddRow(card, 3, "Invitation"));
        AddCreate(card);
        card.AddComponent<GUITabNav>();
    });

    public void Script(GalleryScript script)
    {
        CurtainOpener.WaitForIt(script);
        script.Click("go to the name", () => _name!.Object);
        script.Type("type", "Sunday Rovers");
        script.Press("send it", Key.Enter);
        script.Until("the league is called so", () => _title is { Text: "Sunday Rovers" });
        script.Click("one player more", () => _players!.btnMore!.Object);
        script.Until("there are thirteen", () => _players!.Value == 13);
        script.Click("copy the code", () => _code!.Object);
        script.Click("change the badge", () => _badge!.Object);
        // Being open is not enough: the flip also has to bring the badge back to nearly its full
        // width.
        script.Until("the badge has turned", () => _badge!.IsOpen() && _badge.Object.Rect.LocalScale.X > 0.99f);
        script.Click("create it", () => _busy!.Object);
        script.Until("it is under way", () => _busy!.IsSpinning);
    }

    private static SceneObject AddRow(SceneObject card, int index, string text)
    {
        // Rows are 100 high and 112 apart, so 12 remains between them. Index 0 starts at 370,
        // below the ribbon that ends at 28 + 312 = 340, and index 3 starts at 706.
        var row = card.AddPanel(text, Theme.Panels.Row).Row(370 + index * 112, 100, 24, 24).Object;
        row.AddLabel("Caption", text, Theme.Texts.Strong, TextAlign.Left).At(Anchor.Left, 24, 0, 200, 60);
        return row;
    }

    private void AddBadge(SceneObject card)
    {
        var ribbon = card.AddPanel("Badge", Theme.Panels.Ribbon).Row(28, 312, 24, 24).Object;
        var button = ribbon.AddCustomButton("Turn", Theme.Buttons.Prize, TurnBadge).Centered(Anchor.Center, 0, 44, 190, 190);
        // The first badge, to match _chosen, which starts at 0.
        button.Content?.Object.AddIcon(s_badges[0]).Share(0.76f);
        // Held, it goes through all of them.
        (button.enableRepeat, button.repeatInterval, button.repeat) = (true, 0.45f, DataWrangler.GetSound("Sounds/move"));
        // A click and each repeat while held take the same path, one badge further every 0.45
        // seconds.
        button.onRepeat += TurnBadge;
        _badge = button.Object.AddComponent<ButtonFlipper>();
        _title = ribbon.AddLabel("Title", "Friends of the ball", Theme.Texts.Heading).At(Anchor.Bottom, 0, 18, 580, 64);
    }

    private void TurnBadge()
    {
        // Wraps around: with four badges, 3 is followed by 0.
        _chosen = (_chosen + 1) % s_badges.Length;
        _badge?.FlipTo(s_badges[_chosen].Sprite);
    }

    private void AddCode(SceneObject row)
    {
        var pill = row.AddPanel("Pill", Theme.Panels.Well).At(Anchor.Right, -16, 2, 290, 68).Object;
        _code = pill.AddLabel("Code", "ZND-2041-OWL", Theme.Texts.Strong);
        _code.Object.AddComponent<ClickToCopy>();
    }

    private void AddCreate(SceneObject card)
    {
        var create = card.AddCustomButton("Create", "CREATE", Theme.Buttons.Play, icon: IconSet.Check).At(Anchor.Bottom, 0, 34, 420, 120);
        _busy = create.AddBusySign();
        // Attached afterwards and not passed in above, because the handler needs the busy sign,
        // which is made from the button itself. A press starts the sign, and the next one stops it
        // with DONE.
        create.Clicked += () =>
        {
            if (_busy.IsSpinning) _busy.StopSpinning("DONE");
            else _busy.StartSpinning();
        };
    }
}
