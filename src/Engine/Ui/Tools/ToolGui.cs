using Zendria.Engine.Input;

namespace Zendria.Engine.Ui.Tools;

/// <summary>
/// Developers' panels over the game. Nothing of them is kept: whoever adds to <see cref="Passing"/> names every control
/// anew in each step, and hears at once what the pointer did to it. Places are in canvas units from the upper left
/// corner, y down. What lies under a control or a box hears nothing of the pointer.
/// </summary>
public sealed partial class ToolGui : IFrameSystem, IFlatLayer
{
    private readonly GameApp _app;
    private readonly List<ToolShape> _shapes = [];
    private Vector2 _pressPlace;
    private bool _isHeld;
    // The release that a control may still take.
    private bool _isFree;

    private ToolGui(GameApp app)
    {
        _app = app;
        app.Graphics.FlatLayers.Add(this);
    }

    /// <summary>Called once in each step, on the main thread.</summary>
    public event Action<ToolGui>? Passing;

    public int Order => -1;

    public Vector2 Size => _app.Graphics.Size / Scale;

    public Vector2 Pointer { get; private set; }

    /// <summary>Units across, at least. A window too narrow for them shows everything smaller.</summary>
    public float LeastWidth { get; set; } = 1;

    /// <summary>The pointer's button was let go in this step, wherever that was.</summary>
    public bool IsReleased { get; private set; }

    /// <summary>A control of this pass was clicked or has changed its value.</summary>
    public bool HasChanged { get; private set; }

    private float Scale => Math.Min(Canvas.ScaleFor(_app.Graphics.Size), _app.Graphics.Width / LeastWidth);

    public static ToolGui Of(GameApp app) => app.System(static app => new ToolGui(app));

    public void BeforeFrame()
    {
        _shapes.Clear();
        (_fields, HasChanged) = (0, false);
        ReadPointer(_app.Input);
        try
        {
            Passing?.Invoke(this);
        }
        finally
        {
            // A field that wasn't named in this pass is gone.
            if (_focused > _fields) _focused = 0;
            var events = EventSystem.Of(_app);
            (events.ToolsTakeKeys, events.ToolsTakePointer) = (_focused > 0, _shapes.Exists(shape => shape.Place.Contains(Pointer)));
        }
    }

    public void AfterFrame() { }

    public void Draw(SKCanvas canvas, int width, int height)
    {
        canvas.Scale(Scale);
        foreach (var shape in _shapes) shape.Draw(canvas);
    }

    private void ReadPointer(InputState input)
    {
        Pointer = new Vector2(input.PointerPosition.X, _app.Graphics.Height - input.PointerPosition.Y) / Scale;
        (_isHeld, IsReleased) = (input.IsHeld(MouseButton.Left), input.WasReleased(MouseButton.Left));
        _isFree = IsReleased;
        if (!input.WasPressed(MouseButton.Left)) return;
        _pressPlace = Pointer;
        _focused = 0;
    }
}
