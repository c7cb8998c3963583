namespace Zendria.Client.Customization.Editing;

/// <summary>
/// In a tall window an editor has a sheet of designs below, and above it a wheel for each colour. In a wide one the sheet
/// takes all its room, with all colours below the designs.
/// </summary>
internal sealed class EditorShape : Component
{
    private const float Margin = 14, Top = 14, Bottom = 20, BoardsHeight = 188;

    private bool? _isWide;

    /// <summary>In a tall window.</summary>
    public float SheetHeight { get; set; }

    public SceneObject Sheet { get => Need(field); set; }

    public SceneObject List { get => Need(field); set; }

    public SceneObject Wheels { get => Need(field); set; }

    public SceneObject Boards { get => Need(field); set; }

    public NuCustomizationController Editor { get => Need(field); set; }

    protected override void OnCreated() => Arrange();

    protected override void OnFrame()
    {
        if (_isWide != App.Graphics.IsWide) Arrange();
    }

    private void Arrange()
    {
        var isWide = App.Graphics.IsWide;
        _isWide = isWide;
        Editor.closeRingPickers();
        Wheels.SetActive(!isWide);
        Boards.SetActive(isWide);
        Boards.At(Anchor.Bottom, 0, Bottom, 0, BoardsHeight);
        (Boards.Rect.AnchorMin, Boards.Rect.AnchorMax, Boards.Rect.SizeDelta) = (Anchor.BottomLeft, Anchor.BottomRight, new Vector2(-2 * Margin, BoardsHeight));
        (Sheet.Rect.AnchorMax, Sheet.Rect.OffsetMax) = isWide ? (Vector2.One, Vector2.Zero) : (Anchor.BottomRight, new Vector2(0, SheetHeight));
        List.Rect.Stretch(Margin, isWide ? Bottom + BoardsHeight + Margin : Bottom, Margin, Top);
    }
}
