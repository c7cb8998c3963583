namespace Zendria.Engine.Graphics;

/// <summary>What the app shows itself on: a window, or a picture in memory.</summary>
public sealed class Display
{
    private const int ProcessorRate = 30;

    /// <summary>In pixels.</summary>
    public int Width { get; private set; } = 540;

    /// <summary>In pixels.</summary>
    public int Height { get; private set; } = 960;

    public Vector2 Size => new(Width, Height);

    public bool IsWide => Width > Height;

    public bool IsFullScreen { get; set; }

    /// <summary>How often the app is drawn at most. It always steps 60 times a second.</summary>
    public int TargetFrameRate { get => IsDrawnByProcessor ? Math.Min(field, ProcessorRate) : field; set; } = 60;

    /// <summary>There is no graphics card: half the pictures are half the work of the whole computer. The host tells it.</summary>
    public bool IsDrawnByProcessor { get; set; }

    /// <summary>Nobody misses anything if fewer pictures are drawn while he uses another window.</summary>
    public bool MayRest { get; set; }

    public bool VerticalSync { get; set; } = true;

    /// <summary>Seconds between pictures, averaged over the last ones.</summary>
    public float PictureSeconds { get; private set; } = 1f / 60;

    public Color Background { get; set; } = Color.Black;

    /// <summary>Draws the 3D scene; none in a host without a window.</summary>
    public ISceneRenderer? Scene { get; set; }

    /// <summary>Drawn over the scene, the first at the bottom.</summary>
    public IList<IFlatLayer> FlatLayers { get; } = [];

    internal void Resize(int width, int height)
    {
        Width = Math.Max(1, width);
        Height = Math.Max(1, height);
    }

    internal void CountPicture(float seconds) => PictureSeconds += (seconds - PictureSeconds) * 0.1f;
}
