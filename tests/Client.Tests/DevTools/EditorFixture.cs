using Zendria.Client.DevTools;
using Zendria.Client.MatchNetwork;
using Zendria.Client.MatchScene.Control;
using Zendria.Engine.Input;
using Zendria.Engine.Ui.Tools;
using Zendria.Gallery.Match.Planning;

namespace Zendria.Client.Tests.DevTools;

/// <summary>A running match with the editor open, for somebody with a mouse and a keyboard.</summary>
internal sealed class EditorFixture : IDisposable
{
    private readonly SceneFixture _game = new();

    public EditorFixture()
    {
        _game.Until(MatchState.Intro);
        MatchDirector.netClient?.Submit();
        _game.Until(MatchState.TurnStaging);
        Host.App.Platform.IsPhone = false;
        MatchPosition.Arrange(static match => match.ResetBall(-1));
        Host.Step(90);
        ToggleEditor();
    }

    public HeadlessHost Host => _game.Host;

    public static InGameEditor Editor => MatchDirector.Current.editorComponent;

    public static MatchSnapshot Server => GameBootstrapper.netServer!.CurrentMatch!;

    private InputState Input => Host.App.Input;

    public void ToggleEditor() => Hold([Key.LeftAlt, Key.LeftControl], () => Host.Press(Key.B));

    /// <summary>Clicks a place of the editor's panels, in their units. Negative ones count from the other edge.</summary>
    public void ClickPanel(float x, float y)
    {
        var gui = ToolGui.Of(Host.App);
        var place = new Vector2(x < 0 ? gui.Size.X + x : x, y < 0 ? gui.Size.Y + y : y) * (Host.App.Graphics.Width / gui.Size.X);
        Click(place with { Y = Host.App.Graphics.Height - place.Y });
    }

    /// <summary>Replaces what a field holds.</summary>
    public void Write(float x, float y, string text)
    {
        ClickPanel(x, y);
        for (var i = 0; i < 20; i++) Host.Press(Key.Backspace);
        Input.Type(text);
        Host.Step();
    }

    public void ClickTile(FPoint cell, params Key[] held)
    {
        // The camera may still be on its way to who was selected before.
        Host.Step(60);
        Hold(held, () => Click(MatchPosition.PixelOf(cell)));
    }

    public void RightClick()
    {
        Input.Press(MouseButton.Right);
        Host.Step();
        Input.Release(MouseButton.Right);
        Host.Step(2);
    }

    public void Dispose() => _game.Dispose();

    private void Click(Vector2 pixel)
    {
        Input.Move(pixel);
        Host.Step(2);
        Input.Press(MouseButton.Left);
        Host.Step();
        Input.Release(MouseButton.Left);
        Host.Step(2);
    }

    private void Hold(Key[] keys, Action act)
    {
        foreach (var key in keys) Input.Press(key);
        act();
        foreach (var key in keys) Input.Release(key);
        Host.Step();
    }
}
