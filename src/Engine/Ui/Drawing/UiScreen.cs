namespace Zendria.Engine.Ui;

/// <summary>All canvases of an app, as one layer of its picture.</summary>
public sealed class UiScreen : IFlatLayer, IDisposable
{
    private const long PictureBytes = 160 << 20;

    private readonly List<Canvas> _canvases = [];
    private readonly PictureCache _pictures = new(PictureBytes);
    private readonly DrawContext _context;
    private readonly TreePainter _painter;

    private UiScreen(GameApp app)
    {
        _context = new DrawContext(_pictures);
        _painter = new TreePainter(_context);
        app.Graphics.FlatLayers.Add(this);
    }

    public static UiScreen Of(GameApp app) => app.System(static app => new UiScreen(app));

    /// <summary>From the bottom up.</summary>
    internal List<Canvas> Canvases => _canvases;

    public void Draw(SKCanvas canvas, int width, int height)
    {
        _pictures.BeginFrame();
        for (var i = 0; i < _canvases.Count; i++)
        {
            _canvases[i].Fit(new(width, height));
            DrawTree(_canvases[i].Object, canvas, width, height);
        }
    }

    public void Dispose()
    {
        _pictures.Dispose();
        _context.Dispose();
    }

    internal void DrawTree(SceneObject root, SKCanvas canvas, int width, int height)
    {
        _context.Begin(canvas, width, height);
        _painter.Draw(root);
    }

    internal void Add(Canvas canvas)
    {
        var at = _canvases.FindIndex(other => other.Layer > canvas.Layer);
        _canvases.Insert(at < 0 ? _canvases.Count : at, canvas);
    }

    internal void Remove(Canvas canvas) => _canvases.Remove(canvas);
}
