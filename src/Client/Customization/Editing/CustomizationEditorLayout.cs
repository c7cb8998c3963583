/*
 * Builds the editor as one node with two branches: a sheet that holds the list of designs and two
 * colour boards, and a group with two ring pickers. Both ways of choosing colours are made at
 * once, and the controller gets references to all four. An EditorShape receives the same branches,
 * and its Arrange is handed to WhenTurned to place them. Tiles come from a template that BuildTile
 * fills.
 */
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Lists;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.Customization.Editing;

/// <summary>Builds the editor of a slot: pictures to choose from, and colours for them.</summary>
public static class CustomizationEditorLayout
{
    /// <summary>What the sheet takes of it in a tall window.</summary>
    public const float SheetHeight = 516;

    private const float Gap = 10, Bar = 18, BoardGap = 14, MostBoard = 580;

    private static readonly TextStyle s_name = Theme.Texts.Strong with { Size = 23, Smallest = 16 };

    /// <param name="parent">A screen's body.</param>
    /// <param name="name">The editor's name.</param>
    /// <param name="wheelHeight">In a tall window, from the upper edge to the middle of the wheels.</param>
    public static NuCustomizationController AddCustomizationEditor(this SceneObject parent, string name, float wheelHeight)
    {
        var node = parent.AddGroup(name);
        var sheet = node.AddPanel("Sheet", Theme.Panels.Card).Object;
        sheet.AddComponent<CanvasGroup>();
        var (wheels, boards) = (node.AddGroup("Wheels"), sheet.AddRow("Colors", BoardGap));
        // The parts are made inside this callback because AddList needs the controller itself: it
        // stores the preview materials there and passes it to the tiles as their parent.
        var made = node.AddComponent<NuCustomizationController>(editor =>
        {
            editor.nodePanel = sheet.AddComponent<Shutter>(static shutter => shutter.speed = 6);
            editor.custList = AddList(sheet, editor);
            editor.colorPicker1 = wheels.AddRingPicker("First color", Anchor.TopLeft, new Vector2(44, -wheelHeight), 76, bendsLeft: false);
            // Mirrors the first wheel: the same 44 from the opposite edge, bending the other way.
            editor.colorPicker2 = wheels.AddRingPicker("Second color", Anchor.TopRight, new Vector2(-44, -wheelHeight), 76, bendsLeft: true);
            editor.colorBoards = [AddBoard(boards, "First color"), AddBoard(boards, "Second color")];
        });
        node.WhenTurned(new EditorShape(made, sheet, wheels, boards).Arrange);
        return made;
    }

    private static ColorBoard AddBoard(SceneObject boards, string name)
    {
        var board = boards.AddPanel(name, Theme.Panels.Row).Object;
        // Two boards at their widest take 580 + 14 + 580 = 1174 of the row.
        board.Rect.MostWidth = MostBoard;
        return board.AddComponent<ColorBoard>();
    }

    private static CustomizationsList AddList(SceneObject sheet, NuCustomizationController editor)
    {
        // One pair of copies serves all tiles, and the controller holds the same two. A colour set
        // on them reaches every tile that draws with them, while the common PreviewMaterials stay
        // as they are.
        var (flat, garment) = (PreviewMaterials.Remapped.Copy(), PreviewMaterials.PolyRemapped.Copy());
        editor.previewMaterials = [flat, garment];
        return sheet.AddList<CustomizationsList, Core.Customization.ResourceNode>("Designs", list =>
        {
            list.itemSize = new Vector2(202, 214);
            (list.fitsColumns, list.paddingRight) = (true, Bar);
            list.vSpacing = Gap;
            (list.paddingTop, list.paddingBottom) = (6, 10);
            list.listItemTemplate = new Template("Design", row => row.AddComponent<CustItemController>(item =>
            {
                (item.parentController, item.defaultPreviewMaterial, item.polyRemappedMaterial) = (editor, flat, garment);
                BuildTile(row, item);
            }));
        });
    }

    /// <summary>
    /// The order of adding is the order of drawing: the chosen panel must come first to lie behind
    /// picture and name, the lock and badge last to lie over them.
    /// </summary>
    private static void BuildTile(SceneObject row, CustItemController item)
    {
        var button = row.AddCustomButton("Tile", Theme.Buttons.Row, item.OnClick);
        var content = button.Content!.Object;
        item.selectorImage = content.AddPanel("Chosen", Theme.Panels.RowChosen);
        (item.selectorImage.CatchesPointer, item.selectorImage.Enabled) = (false, false);
        item.myIcon = content.AddImage("Picture", null).Fill(18, 42, 18, 8);
        // The name's upper edge is at 42, the same 42 that the picture leaves free. Change both
        // together, or they overlap.
        item.myText = content.AddLabel("Name", "", s_name);
        (item.myText.Object.Rect.AnchorMax, item.myText.Object.Rect.OffsetMin, item.myText.Object.Rect.OffsetMax) =
            (Anchor.BottomRight, new Vector2(8, 8), new Vector2(-8, 42));
        item.lockImage = content.AddIcon(IconSet.Lock).At(Anchor.TopRight, -6, -6, 58, 58).Object;
        // Shares the corner with the lock. RecheckAvailability never shows both, as only an owned
        // item can be new.
        item.newBadge = content.AddPanel("New", Theme.Panels.Badge).At(Anchor.TopRight, 4, 6, 44, 44).Object;
        item.newBadge.AddLabel("Sign", "!", Theme.Texts.Caption);
    }
}
