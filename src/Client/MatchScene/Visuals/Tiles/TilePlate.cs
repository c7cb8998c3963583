namespace Zendria.Client.MatchScene.Visuals.Tiles;

/// <summary>A picture on a tile that takes a colour, and perhaps a sign on it that keeps its own.</summary>
internal sealed class TilePlate
{
    private readonly MeshRenderer _plate, _sign;

    /// <param name="plane">Its first child carries the sign.</param>
    public TilePlate(SceneObject plane) => (_plate, _sign) = (Find(plane), Find(plane.Children[0]));

    public bool IsShown
    {
        set => (_plate.Enabled, _sign.Enabled) = (value, value && _sign.Material.MainTexture != null);
    }

    public Color Color { set => _plate.Material.Color = value; }

    /// <summary>Of the sign.</summary>
    public float Opacity { set => _sign.Material.Color = Color.White.WithAlpha(value); }

    /// <param name="pictures">The sign may be missing.</param>
    /// <param name="signSize">Beside that of the plate.</param>
    public void Show((Texture? Plate, Texture? Sign) pictures, float signSize = 1)
    {
        _sign.Transform.LocalScale = new Vector3(signSize);
        (_plate.Material.MainTexture, _sign.Material.MainTexture) = pictures;
        IsShown = true;
    }

    private static MeshRenderer Find(SceneObject plane) => plane.GetComponent<MeshRenderer>() ?? throw new ArgumentException("It shows nothing.", nameof(plane));
}
