/*
 * Builds the kit editor's controls and places them anew when the window turns. The constructor
 * makes one group of part buttons for each set, then the switch between the sides, then the
 * editor's sheet. These are shutters, which KitEditPanel shows and hides as the user zooms in and
 * out. A press on a part goes straight to the choosePart callback, while the panel itself listens
 * to the sides and the editor.
 */
using Zendria.Client.Customization.Editing;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Ui.Controls;

namespace Zendria.Client.FrontEnd.Kits;

internal sealed class KitEditView
{
    private const float WheelHeight = 330, SideHeight = 108, Gap = 14;

    // The sheet of a wide window, and the middles of its tiles.
    private static readonly Vector2 s_sheet = new(700, 640), s_part = new(324, 290), s_middle = new(169, 152);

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
        // Parts[i] belongs to sets[i], so the caller's order must be that of the Sides below.
        Parts = [.. sets.Select(set => AddParts(body, set, choosePart))];
        var sides = body.AddPanel("Sides", Theme.Panels.Glass).Object;
        SideSwitch = sides.AddShutter(speed: 5, grows: false);
        Sides = [AddSide(sides, "DESIGN_KIT_PLAYERS", 0), AddSide(sides, "DESIGN_KIT_KEEPER", 0.5f)];
        var editor = body.AddGroup("Editor");
        EditorPanel = editor.AddShutter(speed: 5, grows: false);
        Editor = editor.AddCustomizationEditor("Design", WheelHeight);
        // Stands after Parts has been filled, because PlaceParts goes through it.
        screen.WhenTurned(isWide =>
        {
            if (isWide) sides.Row(0, SideHeight);
            else sides.At(Anchor.Bottom, 0, 0, 560, SideHeight);
            PlaceParts(isWide);
        });
    }

    // At both sides of the figure, or on a sheet beside it.
    private void PlaceParts(bool isWide)
    {
        foreach (var sheet in Parts.Select(static group => group.Object))
        {
            // The wide sheet leaves 108 + 14 = 122 free at its top for the row with the side
            // switch.
            sheet.Rect.Stretch(top: isWide ? SideHeight + Gap : 0);
            // The card is drawn only beside the figure. In a tall window it would cover him.
            sheet.GetComponent<Panel>()!.Enabled = isWide;
            // Counts on the group of buttons being the sheet's first child, with the buttons in
            // the order of KitPart.All.
            foreach (var (i, button) in sheet.Children[0].Children.Index())
            {
                // Fills two rows from the left: 0 shirt and 1 shorts above, 2 socks and 3 cleats
                // below. In a wide window the shirt's middle is at (-169, 156) and that of the
                // cleats at (169, -148), which leaves 14 between the tiles both ways.
                var (isLeft, isUpper) = (i % 2 == 0, i < 2);
                if (isWide) button.Centered(Anchor.Center, isLeft ? -s_middle.X : s_middle.X, isUpper ? s_middle.Y + 4 : 4 - s_middle.Y, s_part.X, s_part.Y);
                else button.At(isLeft ? Anchor.Left : Anchor.Right, 0, isUpper ? 150 : -90, 158, 178);
            }
        }
    }

    public void ShowSide(int side)
    {
        // Styles every button each time, so the one chosen before loses its mark.
        for (var i = 0; i < Sides.Length; i++) Sides[i].Style = i == side ? s_chosenSide : s_side;
    }

    private static Shutter AddParts(SceneObject body, string set, Action<KitPart> choose)
    {
        var sheet = body.AddPanel(set, Theme.Panels.Card).Object;
        var parts = sheet.AddGroup("Parts").GrowInWideWindow(s_sheet.X, s_sheet.Y);
        foreach (var part in KitPart.All) KitPartButton.Add(parts, part, set, choose);
        return sheet.AddShutter(speed: 5, grows: false);
    }

    /// <summary>
    /// The place is the left edge as a share of the width: 0 gives the button the left half, 0.5
    /// the right one.
    /// </summary>
    private static CustomButton AddSide(SceneObject sides, string title, float place)
    {
        var button = sides.AddCustomButton(title, LocMan.Get(title), s_side).Fill(12, 12, 12, 12);
        (button.Object.Rect.AnchorMin, button.Object.Rect.AnchorMax) = (new Vector2(place, 0), new Vector2(place + 0.5f, 1));
        return button;
    }
}
