/*
 * Switches between the list and one open scene, and runs that scene's script. Open holds the
 * state: while it is null, BeforeFrame asks the list for a choice, and otherwise it handles the
 * keys and advances the player. ShowList and Show both drop the player, so that no script runs on
 * in another scene.
 */
using Zendria.Engine;
using Zendria.Engine.Input;

namespace Zendria.Gallery.Shell;

/// <summary>The gallery's window: a list of scenes, or one of them.</summary>
public sealed class GalleryShell : IFrameSystem
{
    private readonly GameApp _app;
    private readonly GalleryList _list;
    private ScriptPlayer? _player;

    public GalleryShell(GameApp app)
    {
        _app = app;
        _list = new GalleryList(app);
        ShowList();
    }

    public IGalleryScene? Open { get; private set; }

    /// <summary>Told when a script comes to something that is worth a picture.</summary>
    public Action<string>? Photographed { get; set; }

    public bool IsPlaying => _player is { IsDone: false };

    public void ShowList()
    {
        Open = null;
        _player = null;
        // Loads an empty scene in place of the one that was open.
        _app.Scenes.Load(_ => { });
        if (!_app.Graphics.FlatLayers.Contains(_list)) _app.Graphics.FlatLayers.Add(_list);
    }

    public void Show(IGalleryScene scene)
    {
        Open = scene;
        _player = null;
        _app.Graphics.FlatLayers.Remove(_list);
        _app.Scenes.Load(scene.Build);
    }

    public void Play()
    {
        if (Open == null) return;
        // The handler is copied here, so one that is set later isn't told about this run.
        var script = new GalleryScript { Photographed = Photographed };
        Open.Script(script);
        _player = new ScriptPlayer(_app, script);
    }

    public void BeforeFrame()
    {
        if (Open == null)
        {
            if (_list.TakeChoice() is { } chosen) Show(chosen);
            return;
        }
        if (_app.Input.WasPressed(Key.F9)) ShowList();
        if (_app.Input.WasPressed(Key.F10)) Play();
        // Comes after the keys, so F9 has already dropped the player and F10 starts in this frame.
        Advance();
    }

    public void AfterFrame() { }

    private void Advance()
    {
        if (!IsPlaying) return;
        try
        {
            _player?.Advance();
        }
        catch (Exception failure)
        {
            // A failed step ends the script, but the scene stays open.
            _player = null;
            EngineLog.Exception(failure);
        }
    }
}
