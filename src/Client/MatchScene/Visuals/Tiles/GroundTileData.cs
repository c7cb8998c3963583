namespace Zendria.Client.MatchScene.Visuals.Tiles;

/// <summary>One tile of the ground: what it offers to the selected player, and what a hovered player could do there.</summary>
public sealed partial class GroundTileData : Component
{
    // Of a sign, beside that of the plate below it.
    private const float SignOpacity = 1.8f;

    // Of a usual tile, inside the frame that an armed power-up lays round it.
    private const float InFrame = 0.84f;

    private TilePlate? _main;
    private TilePlate? _hover;
    private int _mainIcon = TileIcon.None;
    private int _hoverIcon = TileIcon.None;
    private Color _curMainColor = Color.White;
    private Color _curHoverColor = new(1, 1, 1, 0.5f);

    /// <summary>In the world.</summary>
    public Vector3 position { get; private set; }

    public int posX { get; private set; }

    public int posY { get; private set; }

    public FPoint Cell => new(posX, posY);

    /// <summary>Carries the main icon, and grows with it.</summary>
    public SceneObject? tilePlane { get; set; }

    public SceneObject? tileHover { get; set; }

    public TileBadge? Badge { get; set; }

    /// <summary>For the next main icon.</summary>
    public Color mainColor { get; set; } = Color.White;

    /// <summary>For the next hover icon.</summary>
    public Color hoverColor { get; set; } = new(1, 1, 1, 0.5f);

    public void Place(int x, int y, Vector3 localPosition)
    {
        (posX, posY) = (x, y);
        (Transform.LocalPosition, Transform.LocalScale) = (localPosition, new Vector3(0.1f));
        position = Transform.Position;
    }

    /// <summary>-1 as long as nothing can be seen.</summary>
    public int GetMainIcon() => _phase <= HiddenPhase ? TileIcon.None : _mainIcon;

    internal bool IsOffered => GetMainIcon() >= 0 && Meaning != TileMeaning.Subject;

    /// <summary>For the next main icon, which leaves room for him or warns of him.</summary>
    internal TileOccupant Occupant { get; set; }

    /// <summary>For the next main icon.</summary>
    internal TileMeaning Meaning { get; set; }

    /// <summary>Icons stand upright for this camera: quarters of a turn about the vertical.</summary>
    internal void Turn(int quarters)
    {
        var rotation = Angles.About(Vector3.UnitY, quarters * 90);
        tilePlane?.Transform.LocalRotation = rotation;
        tileHover?.Transform.LocalRotation = rotation;
    }

    public void SetMainIcon(int id)
    {
        if (_main is not { } plate || id > TileIcon.MoveAndLob) return;
        _mainIcon = Math.Max(id, TileIcon.None);
        plate.IsShown = id >= 0;
        if (id < 0) return;
        plate.Show(TilePictures.Choose(id, Occupant, Meaning), Meaning is TileMeaning.Armed or TileMeaning.Added ? InFrame : 1);
        plate.Color = _curMainColor = mainColor;
        Badge?.Picture.Material.MainTexture = TilePictures.ChooseBadge(id, Meaning);
    }

    public void SetHoverIcon(int id)
    {
        if (_hover is not { } plate || id > TileIcon.MoveAndLob) return;
        _hoverIcon = Math.Max(id, TileIcon.None);
        plate.IsShown = id >= 0;
        DressHover();
    }

    /// <summary>Only until the next icon.</summary>
    public void SetMainColor(Color color) => _main?.Color = color;

    protected override void OnCreated()
    {
        if (tilePlane == null) return;
        tilePlane.Transform.LocalScale = Vector3.Zero;
        (_main, _hover) = (new(tilePlane), tileHover == null ? null : new(tileHover));
        RestoreColors();
    }

    // What is offered here stays readable, inside a frame that stands out from it.
    private void DressHover()
    {
        if (_hoverIcon < 0 || _hover is not { } plate) return;
        var isOffered = _targetPhase > 0;
        plate.Show(isOffered ? (TilePictures.HoverFrame, null) : TilePictures.ChooseReach(_hoverIcon));
        ColorHover(isOffered ? hoverColor.WithAlpha(1) : hoverColor);
    }

    private void ColorHover(Color color)
    {
        _curHoverColor = color;
        _hover?.Color = color;
        _hover?.Opacity = Math.Clamp(SignOpacity * color.A, 0, 1);
    }

    private void RestoreColors()
    {
        _main?.Color = _curMainColor;
        ColorHover(_curHoverColor);
    }
}
