/*
 * Gathers what the input system reports and prints it, so that a person or a script can see what
 * arrives. Build adds a single Echo component and keeps it in a field. Echo's OnFrame collects
 * clicks, text, wheel and pressed names from App.Input, and its Draw writes them out. The script
 * sends a click and a word, then reads the same Echo to see whether they came through.
 */
using SkiaSharp;
using Zendria.Engine.Input;

namespace Zendria.Gallery.Engine;

/// <summary>Shows what reaches the steps, to try a window by hand.</summary>
internal sealed class InputScene : IGalleryScene
{
    private Echo? _echo;

    public string Name => "Engine/Input";

    public void Build(Scene scene) => _echo = scene.Add("echo").AddComponent<Echo>();

    public void Script(GalleryScript script)
    {
        script.ClickAt("click", () => new(100, 200));
        // Clicks has to be exactly 1, so an extra click by hand during the script keeps this from
        // coming true.
        script.Until("one click was seen there", () => _echo is { Clicks: 1, LastClick: { X: 100, Y: 200 } });
        script.Type("type", "hello");
        // Compares all text since the scene was built; a stray letter before "hello" would spoil
        // the match.
        script.Until("the text was seen", () => _echo?.Text == "hello");
    }

    private sealed class Echo : LayerComponent
    {
        private int _pauses;
        private System.Numerics.Vector2 _wheel;
        /// <summary>
        /// The latest ten names, oldest first.
        /// </summary>
        private string[] _pressed = [];

        public int Clicks { get; private set; }

        public System.Numerics.Vector2 LastClick { get; private set; }

        public string Text { get; private set; } = "";

        public override void Draw(SKCanvas canvas, int width, int height)
        {
            using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
            canvas.Clear(new SKColor(0x20, 0x30, 0x50));
            // Turns seconds per picture into pictures per second: 0.02 gives 50.
            PlainText.Draw(canvas, $"{width} x {height}, {1 / App.Graphics.PictureSeconds:0} pictures a second", 20, 40);
            PlainText.Draw(canvas, $"pointer {App.Input.PointerPosition}", 20, 80);
            PlainText.Draw(canvas, $"clicks {Clicks}, the last at {LastClick}", 20, 120);
            PlainText.Draw(canvas, $"text {Text}", 20, 160);
            PlainText.Draw(canvas, $"wheel {_wheel.Y:0.00}, sideways {_wheel.X:0.00}", 20, 200);
            PlainText.Draw(canvas, $"pressed {string.Join(' ', _pressed)}", 20, 240);
            PlainText.Draw(canvas, $"paused {_pauses} times, {App.Clock.Time:0} seconds", 20, 280);
            // The pointer's y counts up from the bottom, the canvas's down from the top. In a
            // window 640 high, a click at y 200 is drawn at 439.
            canvas.DrawCircle(LastClick.X, height - 1 - LastClick.Y, 12, paint);
        }

        /// <summary>
        /// Counts only the start of a pause; coming back adds 0.
        /// </summary>
        protected override void OnAppPause(bool paused) => _pauses += paused ? 1 : 0;

        protected override void OnFrame()
        {
            Text += App.Input.TypedText.ToString();
            _wheel += new System.Numerics.Vector2(App.Input.SideWheel, App.Input.Wheel);
            // The suffix keeps a mouse button apart from a key of the same name.
            var buttons = Enum.GetValues<MouseButton>().Where(App.Input.WasPressed).Select(static button => $"{button}Button");
            var keys = Enum.GetValues<Key>().Where(App.Input.WasTyped).Select(static key => $"{key}");
            // The spread runs both queries at once, while they still see this frame's input. With
            // nine names kept and two new ones, the oldest drops out.
            _pressed = [.. _pressed.Concat(buttons).Concat(keys).TakeLast(10)];
            // Has to follow the lines above, since it ends the method on frames without a left
            // click.
            if (!App.Input.WasPressed(MouseButton.Left)) return;
            Clicks++;
            LastClick = App.Input.PointerPosition;
        }
    }
}
