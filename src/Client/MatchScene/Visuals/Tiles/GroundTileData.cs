namespace Zendria.Client.MatchScene.Visuals.Tiles;

/// <summary>One tile of the ground: what it offers to the selected player, and what a hovered player could do there.</summary>
public sealed partial class GroundTileData : Component
{
    public const string Tag = "GroundTile";

    private const float SeenThrough = 1;

    private MeshRenderer? _mainRenderer;
    private MeshRenderer? _hoverRenderer;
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
        if (_mainRenderer is not { } renderer || id > TileIcon.MoveAndLob) return;
        renderer.Enabled = id >= 0;
        _mainIcon = Math.Max(id, TileIcon.None);
        if (id < 0) return;
        renderer.Material.MainTexture = TilePictures.Choose(id, Occupant, Meaning);
        renderer.Material.Color = _curMainColor = mainColor;
        ShineThrough(0);
    }

    public void SetHoverIcon(int id)
    {
        if (_hoverRenderer is not { } renderer || id > TileIcon.MoveAndLob) return;
        renderer.Enabled = id >= 0;
        _hoverIcon = Math.Max(id, TileIcon.None);
        DressHover();
    }

    /// <summary>Only until the next icon.</summary>
    public void SetMainColor(Color color) => _mainRenderer?.Material.Color = color;

    /// <summary>Seen even behind a player. Only until the next icon.</summary>
    /// <param name="share">How clearly.</param>
    public void ShineThrough(float share = SeenThrough) => _mainRenderer?.Material.SetFloat(Renderer.ThroughSolids, share);

    protected override void OnCreated()
    {
        if (tilePlane == null) return;
        tilePlane.Transform.LocalScale = Vector3.Zero;
        _mainRenderer = tilePlane.GetComponent<MeshRenderer>();
        _hoverRenderer = tileHover?.GetComponent<MeshRenderer>();
        RestoreColors();
    }

    // What is offered here stays readable, inside a frame that stands out from it.
    private void DressHover()
    {
        if (_hoverIcon < 0 || _hoverRenderer is not { Material: { } material }) return;
        var isOffered = _targetPhase > 0;
        material.MainTexture = isOffered ? TilePictures.HoverFrame : TilePictures.Hover[_hoverIcon];
        material.Color = _curHoverColor = isOffered ? hoverColor.WithAlpha(1) : hoverColor;
    }

    private void RestoreColors()
    {
        _mainRenderer?.Material.Color = _curMainColor;
        _hoverRenderer?.Material.Color = _curHoverColor;
    }
}
