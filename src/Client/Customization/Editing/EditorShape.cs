namespace Zendria.Client.Customization.Editing;

/// <summary>
/// In a tall window an editor has a sheet of designs below, and above it a wheel for each colour. In a wide one the sheet
/// takes all its room, with all colours below the designs.
/// </summary>
/// <param name="editor">Whose parts these are.</param>
/// <param name="sheet">Holds designs and boards.</param>
/// <param name="wheels">Holds both.</param>
/// <param name="boards">Holds the colours of a wide window.</param>
internal sealed class EditorShape(NuCustomizationController editor, SceneObject sheet, SceneObject wheels, SceneObject boards)
{
    private const float Margin = 14, Top = 14, Bottom = 20, BoardsHeight = 188;

    public void Arrange(bool isWide)
    {
        editor.closeRingPickers();
        wheels.SetActive(!isWide);
        boards.SetActive(isWide);
        boards.Rect.Stretch(Margin, Bottom, Margin);
        (boards.Rect.AnchorMax, boards.Rect.OffsetMax) = (Anchor.BottomRight, new Vector2(-Margin, Bottom + BoardsHeight));
        (sheet.Rect.AnchorMax, sheet.Rect.OffsetMax) = isWide ? (Vector2.One, Vector2.Zero) : (Anchor.BottomRight, new Vector2(0, CustomizationEditorLayout.SheetHeight));
        editor.custList.Fill(Margin, isWide ? Bottom + BoardsHeight + Margin : Bottom, Margin, Top);
    }
}
