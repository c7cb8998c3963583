using Zendria.Engine.Input;

namespace Zendria.Engine.Ui.Tools;

/// <summary>
/// Developers' panels over the game. Nothing of them is kept: whoever adds to <see cref="Passing"/> names every control
/// anew in each step, and hears at once what the pointer did to it. Places are in canvas units from the upper left
/// corner, y down. The pass comes before the game hears of the same click.
/// </summary>
public sealed partial class ToolGui : IFrameSystem, IFlatLayer
{
    private readonly GameApp _app;
    private readonly List<ToolShape> _shapes = [];
    private Vector2 _pressPlace;
    private bool _isHeld;
    private int _controlIds;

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

    /// <summary>The pointer's button was let go in this step, and no control has taken that yet.</summary>
    public bool IsReleased { get; private set; }

    /// <summary>A control of this pass was clicked or has changed its value.</summary>
    public bool HasChanged { get; private set; }

    private float Scale => Canvas.ScaleFor(_app.Graphics.Size);

    public static ToolGui Of(GameApp app) => app.System(static app => new ToolGui(app));

    /// <summary>A number for something that draws itself with several controls: the same in each pass that asks in the same order.</summary>
    public int TakeControlId() => ++_controlIds;

    public void BeforeFrame()
    {
        _shapes.Clear();
        (_controlIds, _fields, HasChanged) = (0, 0, false);
        ReadPointer(_app.Input);
        try
        {
            Passing?.Invoke(this);
        }
        finally
        {
            // A field that wasn't named in this pass is gone.
            if (_focused > _fields) _focused = 0;
            EventSystem.Of(_app).ToolsTakeKeys = _focused > 0;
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
        if (!input.WasPressed(MouseButton.Left)) return;
        _pressPlace = Pointer;
        _focused = 0;
    }
}
