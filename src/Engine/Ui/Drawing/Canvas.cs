namespace Zendria.Engine.Ui;

/// <summary>
/// Root of a flat tree that fills the screen. It always holds at least 720 x 1280 units, the design size of every
/// screen; on a wider or taller window there is more room at the sides or above.
/// World coordinates below it are pixels from the lower left corner.
/// </summary>
public sealed class Canvas : Component
{
    public static readonly Vector2 DesignSize = new(720, 1280);

    // What lies side by side in a wide window needs it, also in one that is nearly square.
    private const float LeastWideWidth = 1700;

    /// <summary>Canvases with higher numbers lie above.</summary>
    public int Layer { get; init; }

    /// <summary>Pixels per unit.</summary>
    public float ScaleFactor { get; private set; } = 1;

    /// <summary>In units.</summary>
    public Vector2 Size => Object.Rect.Rect.Size;

    public override int Order => int.MinValue;

    protected override void OnCreated()
    {
        Fit(App.Graphics.Size);
        // Now there is something to click.
        EventSystem.Of(App);
    }

    protected override void OnRunningChanged(bool running)
    {
        var screen = UiScreen.Of(App);
        if (running) screen.Add(this);
        else screen.Remove(this);
    }

    /// <summary>Draws a flat tree once into a texture, whose pixels are its units.</summary>
    public static void Paint(SceneObject root, PaintedTexture target)
    {
        var screen = UiScreen.Of(root.Scene.App);
        var rect = root.Rect;
        rect.LocalScale = Vector3.One;
        rect.SetSize(new Vector2(target.Width, target.Height));
        rect.Position = new Vector3(rect.Rect.Size * rect.Pivot, 0);
        screen.Paint(root, target);
    }

    /// <summary>Pixels per unit on a screen of this size.</summary>
    internal static float ScaleFor(Vector2 screen) => Math.Min(screen.X / (screen.X > screen.Y ? LeastWideWidth : DesignSize.X), screen.Y / DesignSize.Y);

    /// <summary>In units.</summary>
    public static Vector2 SizeOn(Vector2 screen) => screen / ScaleFor(screen);

    internal void Fit(Vector2 screen)
    {
        ScaleFactor = ScaleFor(screen);
        var rect = Object.Rect;
        rect.LocalScale = new Vector3(ScaleFactor, ScaleFactor, 1);
        rect.SizeDelta = screen / ScaleFactor;
        rect.LocalPosition = new Vector3(screen * rect.Pivot, 0);
    }
}
