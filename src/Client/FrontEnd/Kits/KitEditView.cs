using Zendria.Client.Customization.Editing;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Controls;

namespace Zendria.Client.FrontEnd.Kits;

internal sealed class KitEditView
{
    private const float WheelHeight = 330, WidePart = 330, WideStep = 179, WideFall = 119;

    private static readonly ButtonStyle s_side = new(Theme.Panels.Tile, Theme.Panels.RowChosen) { Text = Theme.Texts.Button with { Size = 30 } };
    private static readonly ButtonStyle s_chosenSide = Theme.Buttons.Prize;

    public readonly ScreenFrame Frame;
    public readonly StandTurner Turner;

    /// <summary>What a wide window has for the figure.</summary>
    public readonly SceneObject Stage;
    public readonly Shutter SideSwitch;
    public readonly CustomButton[] Sides;

    /// <summary>The four parts of the players' kit, and those of the goalkeeper's.</summary>
    public readonly Shutter[] Parts;

    public readonly Shutter EditorPanel;
    public readonly NuCustomizationController Editor;

    public KitEditView(SceneObject screen, IReadOnlyList<string> sets, Action<KitPart> choosePart)
    {
        Turner = screen.AddCatcher("Turner").Object.AddComponent<StandTurner>();
        Frame = screen.AddFrame(LocMan.Get("DESIGN_KIT_TITLE"));
        // In a tall window all lies over the figure.
        (Stage, var body) = Frame.AddHalves(gap: 0);
        Stage.Tall(0);
        Parts = [.. sets.Select(set => AddParts(body, set, choosePart))];
        var sides = body.AddPanel("Sides", Theme.Panels.Glass).At(Anchor.Bottom, 0, 0, 560, 108).Object;
        SideSwitch = sides.AddShutter(speed: 5, grows: false);
        Sides = [AddSide(sides, "DESIGN_KIT_PLAYERS", 0), AddSide(sides, "DESIGN_KIT_KEEPER", 0.5f)];
        var editor = body.AddGroup("Editor");
        EditorPanel = editor.AddShutter(speed: 5, grows: false);
        Editor = editor.AddCustomizationEditor("Design", WheelHeight);
        screen.WhenTurned(PlaceParts);
    }

    // At both sides of the figure, or beside it.
    private void PlaceParts(bool isWide)
    {
        foreach (var group in Parts)
        foreach (var (i, button) in group.Object.Children.Index())
        {
            var (isLeft, isUpper) = (i % 2 == 0, i < 2);
            if (isWide) button.Centered(Anchor.Center, isLeft ? -WideStep : WideStep, isUpper ? 2 * WideStep - WideFall : -WideFall, WidePart, WidePart);
            else button.At(isLeft ? Anchor.Left : Anchor.Right, 0, isUpper ? 150 : -90, 158, 178);
        }
    }

    public void ShowSide(int side)
    {
        for (var i = 0; i < Sides.Length; i++) Sides[i].Style = i == side ? s_chosenSide : s_side;
    }

    private static Shutter AddParts(SceneObject body, string set, Action<KitPart> choose)
    {
        var group = body.AddGroup(set);
        foreach (var part in KitPart.All) KitPartButton.Add(group, part, set, choose);
        return group.AddShutter(speed: 5, grows: false);
    }

    private static CustomButton AddSide(SceneObject sides, string title, float place)
    {
        var button = sides.AddCustomButton(title, LocMan.Get(title), s_side).Fill(12, 12, 12, 12);
        (button.Object.Rect.AnchorMin, button.Object.Rect.AnchorMax) = (new Vector2(place, 0), new Vector2(place + 0.5f, 1));
        return button;
    }
}
