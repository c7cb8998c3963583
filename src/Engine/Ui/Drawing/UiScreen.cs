namespace Zendria.Engine.Ui;

/// <summary>All canvases of an app, as one layer of its picture.</summary>
public sealed class UiScreen : IFlatLayer, IDisposable
{
    private readonly List<Canvas> _canvases = [];
    // As many bytes as pictures of the window's size would take: enough for the three or four screens shown last.
    private const long FullPictures = 14;

    private readonly TreePainter _screen = new(new(new(budget: 0, seconds: 20)));
    // Textures are painted in memory. Those that follow each other, as a team's kits do, have much in common.
    private readonly TreePainter _texture = new(new(new(32 << 20, seconds: 3)));

    private UiScreen(GameApp app) => app.Graphics.FlatLayers.Add(this);

    public static UiScreen Of(GameApp app) => app.System(static app => new UiScreen(app));

    /// <summary>From the bottom up.</summary>
    internal List<Canvas> Canvases => _canvases;

    public void Draw(SKCanvas canvas, int width, int height)
    {
        _screen.Pictures.Budget = FullPictures * width * height * 4;
        _screen.Pictures.BeginFrame(canvas.Context as GRContext);
        _texture.Pictures.BeginFrame();
        FlatCopy.DropUnused();
        for (var i = 0; i < _canvases.Count; i++)
        {
            _canvases[i].Fit(new(width, height));
            _screen.Draw(_canvases[i].Object, canvas, width, height);
        }
    }

    public void Dispose()
    {
        _screen.Dispose();
        _texture.Dispose();
    }

    internal void Paint(SceneObject root, PaintedTexture target) =>
        target.Paint(canvas => _texture.Draw(root, canvas, target.Width, target.Height));

    internal void Add(Canvas canvas)
    {
        var at = _canvases.FindIndex(other => other.Layer > canvas.Layer);
        _canvases.Insert(at < 0 ? _canvases.Count : at, canvas);
    }

    internal void Remove(Canvas canvas) => _canvases.Remove(canvas);
}
